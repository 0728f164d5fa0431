import { g } from '../core/context';
import { fillPlain } from '../core/lang/fill';
import type { Label } from '../engine';

export interface TableFacts {
  tableId: Label;
  blind: Label;
}

/** Which table this is and what it is played for: one text for two plates. */
export function showTableFacts({ tableId, blind }: TableFacts, tid: number, stakes: string): void {
  const words = fillPlain(g.lang.getContent('room.tableInfoLabel'), { tid, blind: stakes });
  [tableId.text, blind.text] = words.split(' \t\t') as [string, string];
}
