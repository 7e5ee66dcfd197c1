/*
 * Checks how raw messages become events and how those events fill the stepper. Three tables cover
 * messages that are read, messages that yield null, and messages whose step list is counted. The
 * rows all go through `create`, which builds a new factory and fixes the sender's origin.
 */
import { PenseviaSteps } from '../models/pensevia-steps';
import { EventFactory, type PartnerMessage } from './event-factory';

/**
 * Plain http, so an address below this origin can pass only by the comparison with the sender's
 * origin, not by the https test.
 */
const origin = 'http://partner.example';
const create = (data: unknown) => new EventFactory().create({ origin, data } as PartnerMessage);
const step = (step_type: string, step_name: unknown) => ({ type: 'step_info', step_type, step_name });

it.each([
  [
    { event: 'iframe_height', type: 'URL', height: 812 },
    { eventType: 'IFRAME_HEIGHT', height: 812 },
  ],
  [{ event: '', type: 'url', value: 'https://files.example/a.pdf' }, { url: 'https://files.example/a.pdf' }],
  [{ type: 'URL', value: `${origin}/a.pdf` }, { url: `${origin}/a.pdf` }],
  [{ type: 'URL' }, { url: '' }],
  [step('confirmation', 'paiement_ok'), { type: 'CONFIRMATION', name: 'PAIEMENT_OK' }],
])('reads %j', (data, event) => {
  expect(create(data)).toMatchObject(event);
});

it.each([
  null,
  'IFRAME_HEIGHT',
  { event: 'other', type: 'URL' },
  { event: 'IFRAME_HEIGHT', height: '812' },
  { event: 'IFRAME_HEIGHT', height: 0 },
  { event: 'IFRAME_HEIGHT', height: Infinity },
  { event: 'URL', value: 'javascript:alert(1)' },
  { event: 'URL', value: `${origin}.other.example/a.pdf` },
  { event: 'URL', value: `blob:${origin}/1` },
  step('WIZARDCREATE', 'PAYMENT'),
  step('WIZARDCREATE', 'DTH_2'),
  step('WIZARDEDIT', 3),
  step('CONFIRMATION', 'PAIEMENT_KO'),
  step('OTHER', 'DTH'),
])('ignores %j', (data) => {
  expect(create(data)).toBeNull();
});

it.each([
  [step('WIZARDCREATE', 'ris'), 5, 'RIS'],
  [step('wizardEdit', 'dth_2'), 3, 'DTH'],
  [{ type: 'URL', value: '' }, 0, undefined],
])('shows %j among %i steps', (data, count, current) => {
  // An ignored message would leave both values undefined, so a row passes only if the event was
  // recognised first.
  const event = create(data);
  const progress = event && PenseviaSteps.createSteps(event);
  expect([progress?.steps.length, progress?.currentStepId]).toEqual([count, current]);
});
