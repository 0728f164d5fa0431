import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { StorageKeys } from '../../core/files/storageKeys';
import { ApiRequest } from '../../core/http/ApiRequest';
import { maybe, num, recordOf, str } from '../../core/http/shape';
import { whileHere } from '../../core/http/whileHere';
import {
  Component,
  call,
  director,
  display,
  easing,
  fadeIn,
  fadeOut,
  Label,
  loader,
  moveTo,
  type Node,
  Skeleton,
  sequence,
} from '../../engine';
import { host } from '../../platform/host';
import { clock, type TimerId } from '../../shared/clock';
import { jsonParse } from '../../shared/jsonText';
import { followWindow } from '../followWindow';
import { showPieces } from '../loading/showPieces';
import { bringDealerForward, showBackground } from './background';
import { LOGIN_TYPE } from './LoginInfo';
import { prepareSignIn } from './prepareSignIn';
import { ASIDE, dealerPlaces, nameX } from './welcomingDealer';

export interface LoginParts {
  shadow: Node;
  copyright: Label;
  logo: Node;
  buttonPanel: Node;
  /** What a Facebook sign-in brings, on its button. */
  bonus: Node;
  loading: Node;
  /** The dealer of the editions in which she doesn't follow into the lobby. */
  dealer: Node;
}

const SLIDE = 0.4;
/** The first screen stands complete. */
const LOBBY_AFTER = 0.2;
const PAUSE_BEFORE_REQUEST = 0.5;
const FACEBOOK_PATIENCE = 3000;

const prompt = new ApiRequest({
  path: 'users/prompt',
  reply: { info: recordOf({ fb_more: maybe(str), fb_chips: maybe(num) }) },
});

/** The app's front door: signs in as last time, or waits for a choice, then leads into the lobby. */
export class Login extends Component {
  private isFacebookPending = false;
  /** Runs from his return out of Facebook's app until that answers. */
  private facebookPatience?: TimerId;
  /** The buttons are on their way out or gone; a second tap on one of them doesn't count. */
  private isRequesting = false;
  /** For a phone that was turned: he has had the choice before, and an automatic sign-in may have failed. */
  private isRenewed = false;
  private readonly panelShownX = nameX();
  private readonly panelHiddenX = display.width / 2 + 170;

  constructor(private readonly parts: LoginParts) {
    super();
  }

  override onLoad(): void {
    g.ui.hideSceneLoading();
    this.isRenewed = g.curScene === 'Login';
    g.curScene = 'Login';
    g.enterGameFrom = '';
    const { shadow, copyright, buttonPanel, loading } = this.parts;
    shadow.opacity = 0;
    copyright.text = g.packageConf.getCopyRight();
    copyright.node.x = display.width / 2 - copyright.node.width / 2 - 15;
    copyright.node.opacity = 0;
    showBackground();
    this.parts.dealer.active = !g.dealerNode;
    bringDealerForward(true);
    this.dealer.x = this.places.hidden;
    shadow.x = g.dealerNode ? this.places.shown + ASIDE - display.width / 2 : this.places.shown;
    showPieces(loading.get('anim').component(Skeleton));
    loading.active = false;
    buttonPanel.x = this.panelHiddenX;
    // a browser can't sign in there
    this.parts.bonus.active = g.facebook !== undefined;
    this.askBonus();
  }

  override start(): void {
    const { copyright, shadow } = this.parts;
    copyright.node.run(fadeIn(SLIDE));
    shadow.run(fadeIn(0.6));
    hear(this, {
      [LobbyBeanEvent.EVT_LOGIN_SUCCESS]: () => this.onLoginSuccess(),
      [LobbyBeanEvent.EVT_LOGIN_FAILED]: () => this.onLoginFailed(),
      [LobbyBeanEvent.ENTER_FOREGROUND]: () => this.onEnterForeGround(),
    });
    this.scheduleOnce(() => this.showDealer(), 0.1);
    this.scheduleOnce(() => bringLobby(), LOBBY_AFTER);
    this.removeWorldChat();
    g.isBackEnabled = true;
    prepareSignIn(this, () => {
      if (!this.isValid) return;
      this.judgeAutoLoginByType();
      followWindow(
        this,
        () => director.loadScene('Login'),
        () => this.isRequesting,
      );
    });
  }

  override onDestroy(): void {
    clock.clear(this.facebookPatience);
    bringDealerForward(false);
  }

  showUpdating(): void {
    this.parts.loading.active = true;
    this.parts.buttonPanel.active = false;
  }

  hideUpdating(): void {
    this.parts.loading.active = false;
    this.parts.buttonPanel.active = true;
  }

  onFacebookClick(): void {
    if (this.isRequesting) return;
    if (!g.facebook?.login) {
      g.tell('login.fbLoginNotSupport');
      this.showButtons();
      return;
    }
    this.isFacebookPending = true;
    this.leaveForRequest(() => g.facebook!.login(this.onFacebookLogin, this));
  }

  /** Where nothing can be kept the next start makes another guest of him, which he should know before he plays. */
  onGuestClick(): void {
    if (this.isRequesting) return;
    if (host.storage.isLasting) this.playAsGuest();
    else {
      g.ui.showDialog({
        type: 'NORMAL',
        content: g.lang.getContent('login.guestIsForgotten'),
        target: this,
        callback: (choice) => choice === 'confirm' && this.playAsGuest(),
      });
    }
  }

  private playAsGuest(): void {
    this.leaveForRequest(() => g.loginInfo.login({ loginType: LOGIN_TYPE.DEVICE }));
  }

  private get places() {
    return dealerPlaces();
  }

  private get dealer(): Node {
    return g.dealerNode ?? this.parts.dealer;
  }

  private askBonus(): void {
    prompt.send(
      {},
      whileHere(this, {
        done: ({ info }) => {
          const label = this.parts.bonus.get('label').component(Label);
          if (info.fb_more) label.text = `+${info.fb_more}`;
          if (info.fb_chips) label.text = `+${g.func.formatBigInt(info.fb_chips)}`;
        },
      }),
    );
  }

  private showDealer(): void {
    const { dealer, places } = this;
    dealer.run(moveTo(dealer.x > 0 ? 0.1 : SLIDE, places.shown, dealer.y).ease(easing.circleOut));
  }

  /** The world chat comes with the lobby and goes with the player. */
  private removeWorldChat(): void {
    const chat = director.root.getChild('world');
    if (chat) {
      director.removePersistent(chat);
      chat.destroy();
    }
    g.hasWorldChat = 0;
  }

  private judgeAutoLoginByType(): void {
    const loginType: unknown = !this.isRenewed && jsonParse(host.storage.getItem(StorageKeys.loginType));
    if (loginType === LOGIN_TYPE.FB) this.onFacebookClick();
    else if (loginType === LOGIN_TYPE.DEVICE) this.onGuestClick();
    else this.showButtons();
  }

  /** When he was told already that it failed, only a token still counts, and only if he hasn't gone another way since. */
  private onFacebookLogin(isSignedIn: boolean, answer: string): void {
    const isLate = !this.isFacebookPending;
    if (!this.isValid || (isLate && (this.isRequesting || !isSignedIn))) return;
    this.isFacebookPending = false;
    clock.clear(this.facebookPatience);
    if (!isSignedIn) {
      this.goOnWithoutFacebook(answer === 'cancel');
      return;
    }
    g.loginInfo.writeCacheFbToken(answer);
    const signIn = () => g.loginInfo.login({ loginType: LOGIN_TYPE.FB, accessToken: answer });
    if (isLate) {
      // he may just be asked whether to play as a guest
      g.ui.window.removeAllWindow();
      this.leaveForRequest(signIn);
    } else signIn();
  }

  /** Who called it off doesn't want to be signed in as whoever was here last. */
  private goOnWithoutFacebook(isCancelled: boolean): void {
    if (!isCancelled && g.loginInfo.canFbContinueLoginWhenFail()) {
      g.loginInfo.login({ loginType: LOGIN_TYPE.FB });
      return;
    }
    this.onLoginFailed();
    if (!isCancelled) g.tell('login.fbLoginFail');
  }

  /** Facebook's own app may never answer. */
  private onEnterForeGround(): void {
    if (!this.isFacebookPending) return;
    clock.clear(this.facebookPatience);
    this.facebookPatience = clock.after(FACEBOOK_PATIENCE, () => {
      this.isFacebookPending = false;
      this.goOnWithoutFacebook(false);
    });
  }

  private showButtons(): void {
    this.isRequesting = false;
    const { buttonPanel, loading } = this.parts;
    buttonPanel.stopAllActions();
    buttonPanel.active = true;
    buttonPanel.run(
      sequence(
        moveTo(SLIDE, this.panelShownX, buttonPanel.y).ease(easing.circleOut),
        call(() => {
          loading.active = false;
        }),
      ),
    );
  }

  private leaveForRequest(request: () => void): void {
    this.isRequesting = true;
    const { buttonPanel, copyright, loading } = this.parts;
    buttonPanel.active = true;
    buttonPanel.stopAllActions();
    copyright.node.run(fadeOut(SLIDE));
    buttonPanel.run(
      sequence(
        moveTo(SLIDE, this.panelHiddenX, buttonPanel.y).ease(easing.circleIn),
        call(() => {
          loading.active = true;
        }),
      ),
    );
    this.scheduleOnce(request, SLIDE + PAUSE_BEFORE_REQUEST);
    // the pause is long enough to bring the lobby in
    director.preloadScene('Lobby');
    g.loader.preloadAssert('lobby', () => {});
  }

  private onLoginSuccess(): void {
    host.storage.setItem(StorageKeys.loginType, JSON.stringify(g.user.loginType));
    const { loading, shadow, logo } = this.parts;
    loading.active = true;
    shadow.run(fadeOut(0.7));
    logo.run(fadeOut(SLIDE));
    const { dealer, places } = this;
    dealer.run(moveTo(SLIDE, places.exit, dealer.y).ease(easing.circleIn));
    if (g.curScene === 'Lobby') return;
    // he may have been signed out meanwhile
    const isAwaited = () => this.isValid && g.user.uid > 0;
    director.preloadScene('Lobby', (isThere) => {
      if (!isAwaited()) return;
      if (!isThere) return this.onLobbyMissing();
      g.loader.preloadAssert('lobby', () => {
        if (!isAwaited()) return;
        loading.active = false;
        g.lastScene = 'Login';
        director.loadScene('Lobby');
      });
    });
  }

  /** The line broke after the sign-in: a tap on a button goes on from here. */
  private onLobbyMissing(): void {
    this.onLoginFailed();
    this.showDealer();
    this.parts.logo.run(fadeIn(SLIDE));
    g.tell('common.badNetworkForLoging');
  }

  private onLoginFailed(): void {
    const { copyright, shadow, loading } = this.parts;
    loading.active = false;
    copyright.node.run(fadeIn(SLIDE));
    shadow.run(fadeOut(0.5));
    this.showButtons();
  }
}

/** Fetches what the lobby opens with, while the player still reads. */
function bringLobby(): void {
  loader.prepareScene('Lobby');
  for (const path of ['lobby/hero-ludra', 'lobby/board-large']) loader.preparePicture(path);
  // once the line is gone it is too late to fetch what tells of it
  loader.load('prefab', 'prefabs/TopTip', () => {});
}

declare module '../../core/context' {
  interface Context {
    lastScene?: string;
    /** From which list or button the player went to a table. */
    enterGameFrom?: string;
    hasWorldChat?: number;
  }
}
