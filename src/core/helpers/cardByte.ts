import { bottomPips, topPips } from '../../shared/domino';

const ACE = 14;

/** A card byte's rank, the ace counting as 1. */
export function getPokerValue(card: number | string): number {
  const rank = Number(card) & 0x0f;
  return rank === ACE ? 1 : rank;
}

/** 1 diamond, 2 club, 3 heart, 4 spade. */
export function getPokerSuit(card: number | string): number {
  return Number(card) >> 4;
}

export const getDominoTValue = (tile: number | string): number => topPips(Number(tile));
export const getDominoBValue = (tile: number | string): number => bottomPips(Number(tile));
