import { Component, Layout } from '../../engine';
import type { HelpTab } from './HelpInfo';
import { drawing, paragraph } from './helpPage';

/** A page that shows the text of its tab, under a picture where there is one. */
export class TextPage extends Component {
  setData({ content = '', picture }: HelpTab): void {
    if (picture) this.node.addChild(drawing(picture));
    this.node.addChild(paragraph(content));
    this.node.component(Layout).arrange();
  }
}
