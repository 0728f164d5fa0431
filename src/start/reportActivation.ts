import { g } from '../core/context';
import { StorageKeys } from '../core/files/storageKeys';
import { host } from '../platform/host';
import { md5 } from '../shared/CrytoUtil';
import { clock } from '../shared/clock';
import { config } from '../shared/config';
import { jsonParse } from '../shared/jsonText';

const SALT = 2;

/** The OPPO store counts installations: its edition reports the first start that the server takes note of. */
export function reportActivation(): void {
  if (!g.packageConf.isLudraOppoApp() || jsonParse(host.storage.getItem(StorageKeys.oppoChannelActive))) return;
  g.func.uploadLog({ fileName: g.func.getPackage(), content: 'uploadOppoChannelActive ' }, () => {
    const mark = md5(`${config.hashKeys[SALT]}${clock.now()}`);
    host.storage.setItem(StorageKeys.oppoChannelActive, JSON.stringify(mark));
  });
}
