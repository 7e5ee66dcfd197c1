/*
 * Checks what a caller sends to change the settings or add a fault, before any of it reaches the
 * world. Small shapes are combined into larger ones, and each is handed the path of its value, so
 * a refusal can name the exact place, such as "settings.faults[0].status".
 */
import type { ApplicationConfiguration, CmsMessage, MaintenanceSwitch } from '@core/models/cms';
import { AppUpdateStatus, CmsContentType } from '@core/models/cms-values';
import { FeatureCode } from '@core/models/feature-code';
import { malformed } from '../http/failure';
import { ROUTE_NAMES, type RouteName } from '../http/route-table';
import { flag, list, number, oneOf, optional, record, text, type Shape } from '../http/shape';
import type { Fault, Settings } from '../world/settings';

/**
 * Both ends are allowed: from 200 to 599, 200 and 599 pass, while 42 and 404.5 are refused.
 */
const wholeBetween =
  (least: number, most: number): Shape<number> =>
  (value, path) => {
    const read = number(value, path);
    if (Number.isInteger(read) && read >= least && read <= most) return read;
    throw malformed(`"${path}" must be a whole number from ${least} to ${most}`);
  };

export const routeName: Shape<RouteName> = (value, path) => {
  const name = ROUTE_NAMES.find((one) => one === value);
  if (!name) throw malformed(`"${path}" must name a route of the web API, such as "employee.getUserData"`);
  return name;
};

const faultFields = record<Fault>({
  route: routeName,
  method: optional(oneOf('GET', 'POST', 'PUT', 'PATCH', 'DELETE')),
  delay: optional(wholeBetween(1, 600_000)),
  status: optional(wholeBetween(200, 599)),
  // Any JSON passes here; whether a body makes sense at all is decided in `fault`.
  body: (value) => value,
  rubbish: optional(flag),
  times: optional(wholeBetween(1, 1000)),
});

export const fault: Shape<Fault> = (value, path) => {
  const read = faultFields(value, path);
  const { delay, status, body, rubbish } = read;
  // Zero cannot get this far, as the ranges start at 1 or higher, so a falsy delay or status means
  // that none was given.
  if (!delay && !status && !rubbish) throw malformed(`"${path}" needs a delay, a status or rubbish`);
  if (rubbish && status) throw malformed(`"${path}" cannot answer both rubbish and a status`);
  // Compared with `undefined`, because null, false and 0 are bodies too.
  if (body !== undefined && !status) throw malformed(`"${path}.body" needs a status`);
  return read;
};

/**
 * Every setting may be left out, but one that is given replaces the old value whole: a list of
 * `faults` takes the place of the present ones instead of adding to them.
 */
export const someSettings = record<Partial<Settings>>({
  maintenance: optional(record<MaintenanceSwitch>({ enabled: optional(flag), label: optional(text) })),
  update: optional(
    record<ApplicationConfiguration>({
      updateStatus: optional(oneOf(...Object.values(AppUpdateStatus))),
      messageFrench: optional(text),
      messageEnglish: optional(text),
    }),
  ),
  signInMessages: optional(
    list(
      record<CmsMessage>({
        type: oneOf(...Object.values(CmsContentType)),
        title: optional(text),
        content: text,
        features: optional(list(oneOf(...Object.values(FeatureCode)))),
      }),
    ),
  ),
  tokenLifetime: optional(wholeBetween(1, 86_400)),
  faults: optional(list(fault)),
});
