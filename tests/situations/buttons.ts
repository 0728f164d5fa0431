/*
 * Lays out six buttons in two rows of three around the middle of the display.
 */
import { Button, director, display, Label, Node, Sprite } from '../../src/engine';

const TONES = ['green', 'amber', 'red', 'blue', 'plum', 'grey'];

/** A button of every tone. */
export function show(): void {
  TONES.forEach((tone, i) => {
    // Columns lie at -240, 0 and 240 from the middle: plum, with i = 4, gets 4 % 3 - 1 = 0 and the
    // lower row.
    const x = display.width / 2 + ((i % 3) - 1) * 240;
    const y = display.height / 2 + (i < 3 ? 50 : -50);
    const label = new Label({ text: 'Main Sekarang', font: 'Changa One', size: 24 });
    const components = [new Sprite(`kit/button-${tone}`), new Button({ pressed: `kit/button-${tone}-down` })];
    const children = [new Node({ name: 'label', y: 3, components: [label] })];
    director.root.addChild(new Node({ name: tone, x, y, width: 210, height: 76, components, children }));
  });
}
