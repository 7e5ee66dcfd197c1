import { mergeDeep } from '../helpers/merge-deep';
import type { Environment } from './app-config';
import { baseBlock } from './base-block';
import { deployment } from './deployment';
import { localBlock } from './local-block';
import { mobileBlock } from './mobile-block';
import { productionBlock } from './production-block';

/** Later layers win, key by key. */
export const buildEnvironment = (page: Location, settings = deployment): Environment =>
  mergeDeep<unknown>(
    baseBlock(page),
    mobileBlock(page),
    settings.local ? localBlock(page) : productionBlock(settings),
  ) as Environment;

/** The one configuration of the app: built once, before it first starts, and never changed. */
export const AppEnvironment: Environment = buildEnvironment(window.location);
