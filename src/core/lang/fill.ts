import { escapeMarkup } from '../../engine';

/** Values for a text's placeholders: {chips: 5000} is for "{chips}", an empty name for "{}". */
export type FillValues = Record<string, string | number>;

/**
 * Fills a template for a rich text (tips and dialogs are rich texts). The template's own tags stay, those in the
 * values are escaped.
 */
export function fill(template: string, values: FillValues): string {
  return replaceEach(template, values, escapeMarkup);
}

/** Fills a template for a plain label, which shows every sign as it is. */
export function fillPlain(template: string, values: FillValues): string {
  return replaceEach(template, values, (text) => text);
}

/** In one pass, so that a value with braces is never filled itself. A placeholder without a value stays. */
function replaceEach(template: string, values: FillValues, prepare: (text: string) => string): string {
  return template.replace(/\{(\w*)\}/g, (placeholder, name: string) =>
    Object.hasOwn(values, name) ? prepare(String(values[name])) : placeholder,
  );
}
