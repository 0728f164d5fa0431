import { g } from '../../core/context';
import { Component, Node, type Sprite } from '../../engine';
import { COLOR, picture, speechBubble, text } from '../../kit';
import { ownHead } from '../../shell/people/ownLooks';
import type { FeedbackMessage } from './FeedbackInfo';

export const ITEM_WIDTH = 800;
const CUSTOMER_SERVICE = 100_000;
const LONGEST_LINE = 420;
const PICTURE = { width: 192, height: 128 };
/** So far a finger may slip on a picture that is tapped. */
const SLIP = 10;
const HEAD = 52;
const HEAD_FROM_SIDE = 42;
const SPEECH_FROM_SIDE = 86;
const TIME_HEIGHT = 22;
const LEAST_HEIGHT = 84;

/** A picture that was sent; a tap shows it large, once it is there. */
class SentPicture extends Component {
  private isLoaded = false;

  constructor(
    private readonly url: string,
    private readonly sprite: Sprite,
  ) {
    super();
  }

  override onLoad(): void {
    const load = g.loader.loadPicture(this.url, (loaded) => {
      this.isLoaded = true;
      this.sprite.setPicture(loaded);
    });
    this.onEnd(() => g.loader.cancel(load));
    this.node.on('end', (event) => {
      const isTap = !event.dragged && Math.abs(event.y - event.startY) <= SLIP;
      if (this.isLoaded && isTap) g.ui.showWindow('PreviewView', { url: this.url, isParentShow: true });
    });
  }
}

/** A message of the conversation: the player's own at the right, customer service's at the left. */
export function feedbackItem({ uid, txt, pic, t }: FeedbackMessage): Node {
  const isOwn = uid !== CUSTOMER_SERVICE;
  const side = isOwn ? 1 : -1;
  const speech = isOwn && pic ? sentPicture(pic) : speechBubble(txt, isOwn, LONGEST_LINE);
  const height = Math.max(LEAST_HEIGHT, speech.height + TIME_HEIGHT + 12);
  const top = height / 2;
  const edge = side * (ITEM_WIDTH / 2 - SPEECH_FROM_SIDE);
  speech.setPosition(edge - (side * speech.width) / 2, top - TIME_HEIGHT - speech.height / 2);
  const time = text(g.func.formatDate('MM-dd hh:mm', t * 1000), {
    name: 'time',
    x: edge,
    y: top - TIME_HEIGHT / 2 + 2,
    size: 15,
    color: COLOR.inkSoft,
    align: isOwn ? 'right' : 'left',
  });
  const speaker = isOwn ? ownHead({ size: HEAD }) : hostess();
  speaker.setPosition(side * (ITEM_WIDTH / 2 - HEAD_FROM_SIDE), top - TIME_HEIGHT - HEAD / 2);
  return new Node({ name: 'FeedbackItem', width: ITEM_WIDTH, height, children: [speaker, speech, time] });
}

function hostess(): Node {
  return new Node({
    name: 'hostess',
    children: [
      picture('table/ring', { width: HEAD * 1.17, height: HEAD * 1.22 }),
      picture('people/hostess', { width: HEAD, height: HEAD }),
    ],
  });
}

function sentPicture(url: string): Node {
  const sprite = picture('kit/well', { ...PICTURE, keepsShape: true });
  sprite.node.addComponent(new SentPicture(url, sprite));
  return sprite.node;
}
