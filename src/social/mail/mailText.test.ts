import { expect, test } from 'vitest';
import { formatMailStr } from './mailText';

const loud = (words: string) => `<size=22><color=#db5a00>${words}</color></size>`;
const coin = "<img src='base_chip'/> ";

test.each([
  ['A<br>B<br>C<br>D<br>E', 'A\nB\nC\nD&lt;br&gt;E'],
  ['<br><1500000>&chips&untuk |VIP| ini', `\n${loud('1.5M')}${coin}untuk${loud(' VIP ')}ini`],
  ['<50000> dan <Roti> dan <sisa>', `${loud('50K')} dan ${loud('Roti')} dan &lt;sisa&gt;`],
  ['<Roti> x', `${loud('Roti')} x`],
  ['&chips& &chips&', `${coin}&chips&`],
  ['2 < 3 tetap', '2 &lt; 3 tetap'],
])('the letter "%s" is laid out', (content, markup) => {
  expect(formatMailStr(content)).toBe(markup);
});
