/** The brass ring round a player's head, to lie over a picture that is 72 wide; green for the one on turn. */
export const headRing = (ring: 'brass' | 'green' = 'brass'): string =>
  '<circle cy="3" r="38" fill="none" stroke="#1C0726" stroke-width="5" opacity=".4"/>' +
  '<circle r="37.7" fill="none" stroke="#2A0622" stroke-width="5.6"/>' +
  `<circle r="37.6" fill="none" stroke="${ring === 'brass' ? 'url(#brass)' : `url(#btn-${ring})`}" stroke-width="3.2"/>` +
  '<path d="M-27.4 -15.1A31.3 31.3 0 0 1 -3.6 -31.1" fill="none" stroke="#fff" stroke-width="2.6" ' +
  'stroke-linecap="round" opacity=".6"/>';
