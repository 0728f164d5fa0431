import { type ClientConfig, config, type EnvironmentName, type ServerEnvironment } from '../../shared/config';
import { type Context, g } from '../context';

declare module '../context' {
  interface Context extends Configuration {}
}

/** What the build decides, and the server environment in use. */
interface Configuration
  extends Pick<
    ClientConfig,
    'platform' | 'version' | 'versionCode' | 'isTest' | 'openLog' | 'isReviewEnv' | 'baseUrlTest'
  > {
  /** Package id that a browser build reports as its own. */
  package: string;
  env: EnvironmentName;
  baseUrl: string;
  updateBaseDomain: string;
  DOMAIN_CONFIG: Partial<Record<EnvironmentName, ServerEnvironment>>;
  selectEnvDomain(name: string): boolean;
  checkPwd(text: string): boolean;
}

/** The first step of the start: puts the build's settings on `g` and picks its server environment. */
export function configure(): void {
  const { platform, version, versionCode, isTest, openLog, isReviewEnv, baseUrlTest } = config;
  const configuration: Configuration = {
    platform,
    version,
    versionCode,
    isTest,
    openLog,
    isReviewEnv,
    baseUrlTest,
    package: config.packageName,
    env: config.environment,
    baseUrl: '',
    updateBaseDomain: '',
    DOMAIN_CONFIG: config.environments,
    selectEnvDomain,
    checkPwd,
  };
  Object.assign<Context, Configuration>(g, configuration);
  selectEnvDomain(g.env);
  if (g.isReviewEnv) g.baseUrl = g.baseUrlTest;
}

/** Says false, and changes nothing, for a name that the configuration doesn't describe. */
function selectEnvDomain(name: string): boolean {
  const found = Object.hasOwn(g.DOMAIN_CONFIG, name) && g.DOMAIN_CONFIG[name as EnvironmentName];
  if (!found) return false;
  const { baseUrl, updateBaseDomain } = found;
  Object.assign(g, { baseUrl, updateBaseDomain });
  return true;
}

/** A build without a stop-test password accepts none. */
function checkPwd(text: string): boolean {
  return config.stopTestPassword !== '' && text === config.stopTestPassword;
}
