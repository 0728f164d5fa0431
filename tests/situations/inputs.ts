import { director, display, Node, Shape } from '../../src/engine';
import { input } from '../../src/kit';

/** Boxes to type in: a name, a password, some lines. Try them in a browser: the keys go to a real text field. */
export function show(): void {
  const paper = new Node({
    name: 'paper',
    x: display.width / 2,
    y: display.height / 2,
    components: [new Shape({ kind: 'rect', width: 700, height: 440, radius: 18, fill: 0xfbebcb })],
    children: [
      input({ name: 'name', y: 150, width: 400, placeholder: 'Nama' }),
      input({ name: 'password', y: 80, width: 400, placeholder: 'Kata sandi', isPassword: true }),
      input({ name: 'message', y: -50, width: 400, height: 140, placeholder: 'Pesan', isMultiline: true }),
    ],
  });
  director.root.addChild(paper);
}
