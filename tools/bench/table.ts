import { director } from '../../src/engine';
import { openStage } from '../../tests/harness/openStage';
import { World } from '../../tests/harness/World';
import { show } from '../../tests/situations/ludraMid';
import { countDraws } from './countDraws';

const FRAME = 1 / 60;
const FRAMES = 240;

export interface TableFigures {
  /** Milliseconds of script for a frame in the middle of a hand: the middle one, and one of the slowest. */
  frame: number;
  slowFrame: number;
  drawCalls: number;
}

/** A Ludra table in the middle of a hand. */
async function measure(): Promise<TableFigures> {
  const app = World.open(location.href);
  const stage = await openStage();
  await show(app);
  const times: number[] = [];
  let drawCalls = 0;
  for (let i = 0; i < FRAMES; i++) {
    await new Promise(requestAnimationFrame);
    app.clock.advance(FRAME * 1000);
    const start = performance.now();
    director.frame(FRAME);
    stage.draw();
    times.push(performance.now() - start);
    drawCalls = Math.max(
      drawCalls,
      countDraws(() => stage.draw()),
    );
  }
  times.sort((a, b) => a - b);
  const [frame, slowFrame] = [times[FRAMES / 2]!, times[Math.floor(FRAMES * 0.9)]!];
  return { frame, slowFrame, drawCalls };
}

(globalThis as { figures?: Promise<TableFigures> }).figures = measure();
