import { g } from '../../core/context';
import type { EditBox, Node, Toggle } from '../../engine';
import { loadContent } from '../../shell/loading/loadContent';
import { whileLoading } from '../../shell/loading/whileLoading';
import { WindowView } from '../../shell/windows/WindowView';
import { type Contact, readContact, writeContact } from './contactRequests';

type Gender = 'm' | 'f';
export type ContactField = Exclude<keyof Contact, 'gender'>;

export interface UserInfoParts {
  fields: Record<ContactField, EditBox>;
  marks: Record<Gender, Toggle>;
  miniLoading: Node;
}

export interface ContactWish {
  /** For those who can't go on without it. */
  saved?: () => void;
}

/** Asks where a prize or goods are to go. Nothing of it stays in the app. */
export class LuckyFadaUserInfo extends WindowView<ContactWish> {
  private gender?: Gender;
  private known?: Contact;
  private saved?: () => void;

  constructor(private readonly parts: UserInfoParts) {
    super();
  }

  override onLoad(): void {
    this.parts.marks.m.isChecked = true;
    loadContent(this.parts.miniLoading, (show) =>
      readContact.send(
        {},
        show((contact) => this.show(contact)),
      ),
    );
  }

  override setParams({ saved }: ContactWish): void {
    this.saved = saved;
  }

  choseMale(gender: Gender): void {
    const { marks } = this.parts;
    this.gender = gender;
    marks.m.isChecked = gender === 'm';
    marks.f.isChecked = gender === 'f';
  }

  onSubmitClick(): void {
    const { typed } = this;
    if (!Object.values(typed).every(Boolean)) {
      g.tell('luckyFada.notComplete');
      return;
    }
    writeContact.send(
      { ...typed, gender: this.gender ?? 'm' },
      whileLoading(this.parts.miniLoading, () => {
        g.tell('luckyFada.typeInSucess');
        this.close();
        this.saved?.();
      }),
    );
  }

  private get typed(): Record<ContactField, string> {
    const entries = Object.entries(this.parts.fields).map(([name, box]) => [name, box.text]);
    return Object.fromEntries(entries) as Record<ContactField, string>;
  }

  /** What he has told before; what he has changed meanwhile stays, also if he has only emptied it. */
  private show(contact: Contact): void {
    if (!this.gender) this.choseMale(contact.gender === 'f' ? 'f' : 'm');
    for (const [name, box] of Object.entries(this.parts.fields) as [ContactField, { text: string }][])
      if (box.text === (this.known?.[name] ?? '')) box.text = contact[name];
    this.known = contact;
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    LuckyFadaUserInfo: ContactWish;
  }
}
