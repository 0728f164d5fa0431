/** A page of a help window; `obj` names a view that shows the page in place of a plain text. */
export interface HelpPage {
  title: string;
  content: string;
  obj?: string;
  /** Of the help's examples; stands above the text. */
  picture?: string;
}

/** A case of a settlement and the multiple of the bet that it pays. */
export interface OddsRow {
  text: string;
  odd: string;
}
