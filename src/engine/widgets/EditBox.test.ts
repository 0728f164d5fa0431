import { beforeEach, expect, test } from 'vitest';
import { openScene, run, tap } from '../../../tests/harness/scene';
import { EditBox, type EditBoxOptions, Label, Node } from '..';

let root: Node;
let log: string[];

function openBox(options: Partial<EditBoxOptions> = {}, x = 200): EditBox {
  const label = new Label();
  const box = new EditBox({
    label,
    placeholder: 'Nama',
    began: () => log.push('began'),
    changed: (text) => log.push(`changed ${text}`),
    ended: (text) => log.push(`ended ${text}`),
    submitted: (text) => log.push(`submitted ${text}`),
    ...options,
  });
  root.addChild(
    new Node({ x, y: 200, width: 100, height: 40, components: [box], children: [new Node({ components: [label] })] }),
  );
  return box;
}

beforeEach(() => {
  root = openScene();
  log = [];
});

const shown = (box: EditBox) => box.node.children[0]!.component(Label).text;

test('a tap begins, keys change, enter ends and submits', () => {
  const box = openBox();
  expect(shown(box)).toBe('Nama');
  tap(200, 200);
  expect(EditBox.isEditing).toBe(true);
  box.type('Budi');
  box.submit();
  expect(log).toEqual(['began', 'changed Budi', 'ended Budi', 'submitted Budi']);
  expect([EditBox.isEditing, shown(box)]).toEqual([false, 'Budi']);
});

test('only one box has the keyboard, and a closed window gives it back', () => {
  const first = openBox();
  const second = openBox({}, 400);
  first.focus();
  second.focus();
  expect([first.isFocused, second.isFocused]).toEqual([false, true]);
  root.removeAllChildren();
  run(1 / 60);
  expect(EditBox.isEditing).toBe(false);
});

test('the tab key goes round the fields that a finger reaches, either way', () => {
  const boxes = [200, 400, 600].map((x) => openBox({}, x));
  root.addChild(new Node({ x: 600, y: 200, width: 150, height: 100 })).on('start', () => {});
  const [first, second] = boxes as [EditBox, EditBox];
  first.focus();
  first.focusNext();
  expect(second.isFocused).toBe(true);
  second.focusNext();
  expect(first.isFocused).toBe(true);
  first.focusNext(true);
  expect(second.isFocused).toBe(true);
});

test.each<[string, Partial<EditBoxOptions>, string, string, string]>([
  ['a length counts letters, not code units', { maxLength: 3 }, '👍👍👍👍', '👍👍👍', '👍👍👍'],
  ['one line stays one line', {}, 'a\r\nb', 'a b', 'a b'],
  ['several lines may be kept', { isMultiline: true }, 'a\nb', 'a\nb', 'a\nb'],
  ['a password is not shown', { isPassword: true }, 'abc', 'abc', '•••'],
])('%s', (_, options, typed, text, seen) => {
  const box = openBox(options);
  box.type(typed);
  expect([box.text, shown(box)]).toEqual([text, seen]);
});
