/*
 * Checks `ProfileRoute.parse` on three kinds of section: the root itself, a nested child of the
 * profile, and a page outside it.
 */
import { ProfileRoute, type ProfileSection } from './profile-route';

it.each<[ProfileSection, string]>([
  ['PROFILE', 'profile'],
  ['SECURITY_SETTINGS', 'profile/connection-and-security-details/security-settings'],
  ['INVESTOR_PROFILE', 'advice/define-profile'],
])('the section %s of the profile is at %s', (section, path) => {
  expect(ProfileRoute.parse(section)).toBe(path);
});
