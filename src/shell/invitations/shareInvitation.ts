import { g } from '../../core/context';
import { fillPlain } from '../../core/lang/fill';
import { host } from '../../platform/host';

/** An Instant Games player picks whom he asks to come; with a `tid` his guests arrive at that table. */
export function shareInvitation(tid?: number): void {
  const { invite } = g.user.messengerImgUrl;
  const { instantGames } = host;
  if (!instantGames || !invite) return;
  const names = { name: instantGames.player.getName(), gameName: g.gameName };
  const text = fillPlain(g.lang.getContent('invite.shareInviteTips'), names);
  const customData = { messengerId: g.user.messengerId, tid };
  g.fbSdk.requestBase64Image('invite', g.func.getRealUrl(invite), (base64Image) =>
    g.fbSdk.shareAsync({ intent: 'INVITE', base64Image, text, customData }),
  );
}
