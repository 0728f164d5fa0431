import { display, Node, type Prefab, Skeleton } from '../../engine';
import { button, COLOR, input, picture, ribbon, text } from '../../kit';
import { CommandBox } from '../../shell/login/CommandBox';
import { EditionLogo } from '../../shell/login/EditionLogo';
import { Login } from '../../shell/login/Login';
import { EYES, nameX, WelcomingDealer } from '../../shell/login/welcomingDealer';
import { AppStart } from '../../start/AppStart';

function enterButton(name: string, label: string, icon: string, tone: 'blue' | 'amber', y: number, click: () => void) {
  // Both labels come out equally long.
  const look = tone === 'blue' ? ({ size: 'hero', fontSize: 30.4 } as const) : { fontSize: 28 };
  const control = button({ name, label, tone, width: 320, y, click, ...look });
  control.label.change({ maxWidth: 236 });
  control.label.node.x = 22;
  control.node.addChild(picture(icon, { name: 'icon', x: -127, y: 3 }).node);
  return control;
}

/** For testers. */
function commandBox(): Node {
  const box = new CommandBox(() => {
    const editBox = input({ name: 'gmCmd_editbox', x: -70, width: 360, height: 52 });
    const ok = button({ name: 'gmCmd_sub_btn', label: 'OK', x: 190, width: 110, click: () => box.gmCmdSubClick() });
    return { node: new Node({ name: 'gmCmd_edit_node', x: -120, y: 200, children: [editBox, ok] }), editBox };
  });
  return new Node({ name: 'gmCmd', components: [box] });
}

const scene: Prefab = {
  create() {
    const shadow = new Node({
      name: 'login_bg_shadow',
      children: [
        picture('light/rays', { name: 'rays', y: 30 }),
        picture('light/glow', { name: 'glow', scale: 2.6, y: -20 }),
      ],
    });
    const dealer = new Node({
      name: 'login_dealer_anim',
      y: EYES - display.height / 2,
      components: [new WelcomingDealer()],
    });
    const copyright = text('', { name: 'copyright_label', size: 17, weight: '700', color: 0xf3d9e6 });
    copyright.node.y = -display.height / 2 + 20;
    const facebook = enterButton('facebook_button', 'Login Facebook', 'login/facebook', 'blue', -52, () =>
      login.onFacebookClick(),
    );
    const bonus = ribbon('+10M', { name: 'facebook_superscript', tone: 'green', x: 134, y: 38, width: 74, size: 23 });
    bonus.rotation = 8;
    facebook.node.addChild(bonus);
    const guest = enterButton('guest_button', 'Main sebagai Tamu', 'login/guest', 'amber', -152, () =>
      login.onGuestClick(),
    );
    const buttonPanel = new Node({ name: 'login_button_panel', children: [facebook, guest] });
    const logo = new Node({ name: 'logo', x: nameX(), y: 142, components: [new EditionLogo()] });
    const loading = new Node({
      name: 'loading_anim_node',
      x: nameX(),
      y: -90,
      children: [
        new Node({ name: 'anim', y: 30, components: [new Skeleton()] }),
        text('Sedang login game...', { name: 'loading_label', y: -60, size: 22, color: COLOR.light }),
      ],
    });
    const login = new Login({
      shadow,
      copyright,
      logo,
      buttonPanel,
      bonus,
      loading,
      dealer,
    });
    return new Node({
      name: 'Canvas',
      x: display.width / 2,
      y: display.height / 2,
      width: display.width,
      height: display.height,
      components: [new AppStart(), login],
      children: [shadow, dealer, copyright, logo, buttonPanel, loading, commandBox()],
    });
  },
};
export default scene;
