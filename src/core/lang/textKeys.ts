import type { Language } from '../../resources/texts/Language';

type Sections = Omit<typeof Language, 'distribution'>;
type ShownEntry<Section> = keyof Section extends infer Member
  ? Member extends `${infer Name}_id`
    ? Name
    : never
  : never;

type AnyKey = {
  [Name in keyof Sections]: `${Name}.${ShownEntry<Sections[Name]>}`;
}[keyof Sections];

/** What a key stands for: mostly a text, for a few keys a list. */
export type Content<Key> = Key extends `${infer Name extends keyof Sections}.${infer Entry}`
  ? Sections[Name][`${Entry}_id` & keyof Sections[Name]]
  : never;

/** The keys of all texts, as in "common.confirm". */
export type TextKey = { [Key in AnyKey]: Content<Key> extends string ? Key : never }[AnyKey];

/** The keys of phrases, help pages and odds. */
export type ListKey = Exclude<AnyKey, TextKey>;
