import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import type { FailedReply } from '../../core/http/reply';
import { whileHere } from '../../core/http/whileHere';
import { fill } from '../../core/lang/fill';
import { announceRedDots } from '../../core/user/redDots';
import {
  type Button,
  fadeTo,
  type Label,
  type Node,
  type RichText,
  repeat,
  type Skeleton,
  sequence,
} from '../../engine';
import type { LongList } from '../../shell/lists/LongList';
import { loadContent } from '../../shell/loading/loadContent';
import { playNow } from '../../shell/playNow';
import { Suspense } from '../../shell/prizes/Suspense';
import { soundsOf } from '../../shell/sound/soundsOf';
import { WindowView } from '../../shell/windows/WindowView';
import {
  type RouletteSegment,
  type RouletteSpin,
  type RouletteStatic,
  type RouletteTurns,
  type RouletteWinner,
  turnWheel,
  wheelEdition,
  wheelTurns,
  wheelWinners,
} from './RouletteInfo';
import { RouletteItem, rouletteItem } from './RouletteItem';
import type { Wheel } from './Wheel';

export interface RouletteParts {
  wheel: Wheel;
  rotateBtn: Button;
  turnTimesLabel: Label;
  /** Free turns, turns for playing, turns for topping up. */
  ruleStr: readonly [RichText, RichText, RichText];
  winners: LongList<RouletteWinner>;
  rouletteAnimNode: Skeleton;
  /** Light over the segment that has won. */
  wonLight: Node;
  miniLoading: Node;
  miniLoadingUp: Node;
  windowCover: Node;
}

const RULE_HEIGHT = 64;
const REST_AFTER_PRIZE = 0.5;
const BLINKS = 4;
const BLINK = 0.2;

/** The lucky wheel: the operator draws a prize, the wheel finds it. */
export class RouletteView extends WindowView {
  /** Until it is known he may try, and the operator says whether he has one. */
  private turnTimes = 1;
  private readonly suspense = new Suspense(this);

  constructor(private readonly parts: RouletteParts) {
    super();
  }

  override onLoad(): void {
    g.audio.prepare(soundsOf.roulette);
    const { wheel, rotateBtn, rouletteAnimNode, windowCover, wonLight } = this.parts;
    for (const node of [rouletteAnimNode.node, windowCover, wonLight]) node.active = false;
    rotateBtn.interactable = false;
    wheel.node.on('start', (event) => event.stop(), this);
    hear(this, { [DataBeanEvent.ENTER_FADA_SUCESS]: () => this.load() });
    this.load();
  }

  override onDestroy(): void {
    g.isRoulette = false;
  }

  /** Without turns the button leads to where they come from. */
  goBtnClick(): void {
    // what came of a lost turn may have been found since the tap
    if (g.isRoulette) return;
    if (this.turnTimes > 0) this.spin();
    else this.onFadaClick();
  }

  onPlayClick(): void {
    g.audio.playSound('CLICK_BUTTON');
    g.ui.window.removeAllWindow();
    playNow();
  }

  onFadaClick(): void {
    g.ui.showWindow('FadaView');
  }

  private spin(): void {
    this.parts.rotateBtn.interactable = false;
    g.isRoulette = true;
    turnWheel.send(
      wheelEdition(),
      whileHere(this, {
        done: (reply) => this.playRotateAnim(reply),
        failed: () => this.release(),
      }),
    );
  }

  /** Its prizes, then the turns and how one comes by more. */
  private load(): void {
    const { miniLoadingUp, rotateBtn } = this.parts;
    loadContent(miniLoadingUp, (show) => {
      const turns = show(({ turnInfo }: { turnInfo: RouletteTurns }) => this.setRouletteInfo(turnInfo));
      const failed = (reply?: FailedReply) => {
        rotateBtn.interactable = !g.isRoulette;
        turns.failed(reply);
      };
      const fill = ({ rouletteInfo }: RouletteStatic) => {
        this.fillWheel(rouletteInfo);
        wheelTurns.send({}, { ...turns, failed });
      };
      g.rouletteInfo.getRouletteStaticData(whileHere(this, { done: fill, failed: turns.failed }));
    });
  }

  private fillWheel(segments: readonly RouletteSegment[]): void {
    const { disc } = this.parts.wheel;
    if (!disc.children.length) disc.addChildren(segments.map(rouletteItem));
    this.getRouletteHistory();
  }

  private getRouletteHistory(): void {
    const { miniLoading, winners } = this.parts;
    loadContent(
      miniLoading,
      (show) =>
        // the list would tell what he wins while the wheel still turns
        !g.isRoulette &&
        wheelWinners.send(
          {},
          show(({ awardRecord }) => winners.show(awardRecord)),
        ),
    );
  }

  private setRouletteInfo({ turnTimes, sys, play, pay }: RouletteTurns): void {
    const { turnTimesLabel, rotateBtn, ruleStr } = this.parts;
    this.turnTimes = turnTimes;
    turnTimesLabel.text = `Sisa ${turnTimes}`;
    rotateBtn.interactable = !g.isRoulette;
    ruleStr[0].text = fill(g.lang.getContent('roulette.juniorFreeDesc'), { num: sys.total });
    ruleStr[1].text = goalText('juniorPlayDesc', play);
    ruleStr[2].text = goalText('juniorFadaDesc', pay);
    // large sums take a fourth line
    for (const { node } of ruleStr) node.scale = Math.min(1, RULE_HEIGHT / node.height);
    if (turnTimes === 0) {
      g.user.redDot.luckRoulette = 0;
      announceRedDots();
    }
  }

  private release(): void {
    g.isRoulette = false;
    this.parts.rotateBtn.interactable = true;
  }

  private playRotateAnim({ index, reward, turnInfo }: RouletteSpin): void {
    const { wheel, windowCover } = this.parts;
    g.audio.playSound('ROULETTE');
    windowCover.active = true;
    g.isRoulette = true;
    this.suspense.begin(() => g.ui.showPrizeView(reward));
    this.setRouletteInfo(turnInfo);
    wheel.turnTo(index, () => {
      this.playRouletteAnim(index, () => {
        this.suspense.end();
        g.isRoulette = false;
        this.scheduleOnce(() => this.rest(), REST_AFTER_PRIZE);
      });
    });
  }

  /** The lights run round the prize that has won. */
  private playRouletteAnim(index: number, then: () => void): void {
    const { wheel, rouletteAnimNode, wonLight } = this.parts;
    const place = g.rouletteInfo.segments.findIndex((segment) => segment.index === index);
    wheel.disc.children[place]?.component(RouletteItem).cheer();
    rouletteAnimNode.node.active = true;
    wonLight.active = true;
    wonLight.run(repeat(BLINKS, sequence(fadeTo(BLINK, 60), fadeTo(BLINK, 255))));
    rouletteAnimNode.play(0, 'play', false, () => {
      rouletteAnimNode.node.active = false;
      then();
    });
  }

  private rest(): void {
    this.parts.wonLight.active = false;
    this.parts.windowCover.active = false;
    this.parts.rotateBtn.interactable = true;
    this.getRouletteHistory();
  }
}

function goalText(key: 'juniorPlayDesc' | 'juniorFadaDesc', goal: RouletteTurns['play']): string {
  const { times, multiple, progress, total } = goal;
  return `${fill(g.lang.getContent(`roulette.${key}`), { times, multiple })}  <color=#b8480b>(${progress}/${total})</color>`;
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    RouletteView: undefined;
  }
}
