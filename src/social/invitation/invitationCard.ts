import { g } from '../../core/context';
import { Node } from '../../engine';
import { COLOR, frame, goldTitle, picture, text, title } from '../../kit';

/** What friends see on pages with pictures, 1200 by 600. */
export function invitationCard(code: string): Node {
  return new Node({
    name: 'invitation_card',
    children: [
      picture('events/night'),
      goldTitle(g.gameName, { y: 180, size: 96, outlineWidth: 12 }),
      frame('paper', 760, 230, { y: -40 }),
      text(g.lang.getContent('invitation.invitationMyCode'), { y: 34, size: 38, color: COLOR.inkSoft }),
      title(code, { y: -62, size: 112, color: COLOR.amount }),
    ],
  });
}
