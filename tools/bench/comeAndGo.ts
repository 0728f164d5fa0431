import type { World } from '../../tests/harness/World';
import { settledHeap } from './heap';

const FEW = 5;
const MANY = 50;

export interface VisitFigures {
  scene: string;
  few: { visits: number; bytes: number };
  many: { visits: number; bytes: number };
}

/** What stays in memory when a player comes to the same place again and again; some of it is freshly compiled code. */
export async function comeAndGo(app: World, scene: string, visit: () => Promise<void>): Promise<VisitFigures> {
  let visits = 0;
  const upTo = async (count: number) => {
    for (; visits < count; visits++) {
      await visit();
      // the device in memory keeps a diary for tests
      app.host.requests.length = 0;
      for (const socket of app.host.sockets) socket.received.length = 0;
    }
    return { visits, bytes: await settledHeap() };
  };
  return { scene, few: await upTo(FEW), many: await upTo(MANY) };
}
