import { dealerBody, dealerHead } from '../lib/dealer';
import { PEOPLE, type PersonName } from '../lib/people';
import { person } from '../lib/person';
import { at } from '../lib/svg';
import type { Picture } from '../Picture';

const head = (path: string, name: PersonName): Picture => ({
  path: `people/${path}`,
  w: 100,
  h: 100,
  draw: () => `<clipPath id="round"><circle r="50"/></clipPath><g clip-path="url(#round)">${person(PEOPLE[name])}</g>`,
});

/** Speaks for the house: customer service. */
const hostess = () =>
  '<clipPath id="round"><circle r="50"/></clipPath><g clip-path="url(#round)"><circle r="50" fill="#FFE2C2"/>' +
  `${at(0, 8, dealerBody('#D02A5E', '#0B8F74') + dealerHead('greet'))}</g>`;

const genderMark = (isMan: boolean): string =>
  '<circle cy="2" r="17" fill="#1C0726" opacity=".35"/><circle r="17" fill="#fff"/>' +
  `<circle r="14.5" fill="url(#btn-${isMan ? 'blue' : 'red'})"/>` +
  '<g fill="none" stroke="#fff" stroke-width="2.8" stroke-linecap="round" stroke-linejoin="round">' +
  (isMan
    ? '<circle cx="-2" cy="2" r="4.8"/><path d="M1.6 -1.6L7 -7M2.5 -7H7V-2.5"/></g>'
    : '<circle cy="-3.5" r="4.6"/><path d="M0 1.5V9M-3.8 5.5H3.8"/></g>');

/** Round heads without a ring. Who has no picture of his own gets one of the first two. */
export const pictures: Picture[] = [
  head('default-m', 'rizky'),
  head('default-f', 'sari'),
  ...(Object.keys(PEOPLE) as PersonName[]).map((name) => head(name, name)),
  { path: 'people/hostess', w: 100, h: 100, draw: hostess },
  { path: 'people/mark-m', w: 36, h: 40, draw: () => genderMark(true) },
  { path: 'people/mark-f', w: 36, h: 40, draw: () => genderMark(false) },
];
