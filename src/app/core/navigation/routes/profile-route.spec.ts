import { ProfileRoute } from './profile-route';

it.each([
  ['PROFILE', 'profile'],
  ['SECURITY_SETTINGS', 'profile/connection-and-security-details/security-settings'],
  ['INVESTOR_PROFILE', 'advice/define-profile'],
  ['UPDATE_RESCUE_MAIL_LOGIN', undefined],
  ['toString', undefined],
])('the section %s of the profile is at %s', (section, path) => {
  expect(ProfileRoute.parse(section)).toBe(path);
});
