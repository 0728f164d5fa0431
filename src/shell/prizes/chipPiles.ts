import { pilePath, pileSize } from '../../shared/chipPile';

/** An amount has the same picture wherever it is shown. */
export const chipPicture = (chips: number): string => `texture/package/${pilePath(pileSize(chips))}`;
