// npm run native: the Android and iOS projects of the app, written anew into android/ and ios/ each time.
// What must last stands in native/: its files are laid over those of the template.
import { existsSync } from 'node:fs';
import { copyFile, cp, readdir, readFile, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { deploymentSettings } from './deployment.mjs';
import { isCommand, must, root } from './tools.mjs';

/** Access to the crash reports of a deployment, and what becomes of an app that has none. */
const REPORTS = {
  'native/android/app/google-services.json': 'the Android app sends no crash reports',
  'native/ios/App/App/GoogleService-Info.plist': 'the iOS app ends as soon as it starts',
};

/**
 * Deletes and rebuilds android/ and ios/ below the folder. The version comes from its
 * package.json, while the files to lay over come from this repository.
 */
export async function generateNativeProjects({ folder = root, website }) {
  const { version } = JSON.parse(await readFile(join(folder, 'package.json'), 'utf8'));
  // A pair for change(): the placeholder and the host alone, without protocol or path.
  const site = ['{{website}}', new URL(website).host];
  // Both can run at once, as each platform writes only to its own folder.
  await Promise.all([
    generate(folder, 'android').then((project) => finishAndroid(project, version, site)),
    generate(folder, 'ios').then((project) => finishIos(project, version, site)),
  ]);
}

async function generate(folder, platform) {
  const project = join(folder, platform);
  await rm(project, { recursive: true, force: true });
  await must('cap', ['add', platform, '--packagemanager', 'CocoaPods'], { cwd: folder, quiet: true });
  // Before the copy, or it would also delete the drawings that native/ brings into the same
  // folders.
  if (platform === 'android') await removePictures(join(project, 'app/src/main/res'));
  // Last, so that a file of ours replaces the template's file of the same name.
  await cp(join(root, 'native', platform), project, { recursive: true });
  return project;
}

/** The template's icons and splash screens, in all sizes: ours are drawings. */
async function removePictures(resources) {
  const folders = (await readdir(resources)).filter((name) => /^(drawable|mipmap)/.test(name));
  await Promise.all(folders.map((name) => rm(join(resources, name), { recursive: true })));
}

async function finishAndroid(project, version, site) {
  await change(join(project, 'app/src/main/AndroidManifest.xml'), site);
  // Version 2.13.4 becomes the code 2013004. Android takes an update only with a higher code, so
  // minor and patch must stay below 1000: 1.1000.0 would equal 2.0.0. A suffix such as -beta would
  // give NaN.
  const [major, minor, patch] = version.split('.').map(Number);
  const services = "apply plugin: 'com.google.gms.google-services'";
  await change(
    join(project, 'app/build.gradle'),
    ['versionCode 1', `versionCode ${major * 1_000_000 + minor * 1_000 + patch}`],
    ['versionName "1.0"', `versionName "${version}"`],
    [services, `${services}\n        apply plugin: 'com.google.firebase.crashlytics'`],
  );
  const dependency = "classpath 'com.google.gms:google-services:";
  // Puts the Crashlytics plug-in on the classpath, where the apply line added to app/build.gradle
  // looks for it. The Google line is only the anchor and stays.
  await change(join(project, 'build.gradle'), [
    dependency,
    `classpath 'com.google.firebase:firebase-crashlytics-gradle:3.0.6'\n        ${dependency}`,
  ]);
}

async function finishIos(project, version, site) {
  const app = join(project, 'App/App');
  await change(join(app, 'App.entitlements'), site);
  const logo = 'logo-stacked-on-brand.svg';
  await copyFile(join(root, 'src/assets/images', logo), join(app, 'Assets.xcassets/Splash.imageset', logo));
  // Shows the logo in its own size on the brand colour, instead of stretching it over the screen.
  await change(
    join(app, 'Base.lproj/LaunchScreen.storyboard'),
    ['contentMode="scaleAspectFill"', 'contentMode="center"'],
    [
      '<color key="backgroundColor" systemColor="systemBackgroundColor"/>',
      '<color key="backgroundColor" red="0.357" green="0.141" blue="0.302" alpha="1" colorSpace="custom" customColorSpace="sRGB"/>',
    ],
  );
  // The store offers the app to no older phone.
  const phones = await readFile(join(root, '.browserslistrc'), 'utf8');
  // A line "iOS 16.4" gives 16.4. Without such a line this throws, and the project stays
  // unfinished.
  const [, oldest] = /^iOS (.+)$/m.exec(phones);
  await change(join(project, 'App/Podfile'), ["platform :ios, '15.0'", `platform :ios, '${oldest}'`]);
  const { strings } = JSON.parse(await readFile(join(app, 'InfoPlist.xcstrings'), 'utf8'));
  // The template knows English already.
  const languages = Object.keys(Object.values(strings)[0].localizations).filter((code) => code !== 'en');
  // Filtered before numbering, so a missing file leaves no entry in the project that points to
  // nothing.
  const files = [
    ['InfoPlist.xcstrings', 'text.json.xcstrings'],
    ['PrivacyInfo.xcprivacy', 'text.xml'],
    ['GoogleService-Info.plist', 'text.plist.xml'],
  ].filter(([name]) => existsSync(join(app, name)));
  await change(
    join(project, 'App/App.xcodeproj/project.pbxproj'),
    ['MARKETING_VERSION = 1.0;', `MARKETING_VERSION = ${version};`],
    ['IPHONEOS_DEPLOYMENT_TARGET = 15.0;', `IPHONEOS_DEPLOYMENT_TARGET = ${oldest};`],
    ['CURRENT_PROJECT_VERSION = 1;', `CURRENT_PROJECT_VERSION = ${version};`],
    [
      'INFOPLIST_FILE = App/Info.plist;',
      'INFOPLIST_FILE = App/Info.plist;\n\t\t\t\tCODE_SIGN_ENTITLEMENTS = App/App.entitlements;',
    ],
    ['knownRegions = (', ['knownRegions = (', ...languages.map((code) => `\t\t\t\t"${code}",`)].join('\n')],
    ...files.flatMap(([name, type], index) => listInXcode(name, type, index)),
  );
}

/** Xcode packs only what its project lists: as a file, in a folder, as something to build, and as a resource. */
function listInXcode(name, type, index) {
  // The two ids differ in the digit before the index and link the entries below. The index must
  // stay a single digit, or the ids change their length.
  const file = `5AFE0000000000000000000${index}`;
  const resource = `5AFE0000000000000000001${index}`;
  // Puts the line before the marker and keeps the marker, so that the next file finds it again and
  // follows in order.
  const before = (place, line) => [place, `${line}\n${place}`];
  return [
    before(
      '/* End PBXFileReference section */',
      `\t\t${file} = {isa = PBXFileReference; lastKnownFileType = ${type}; path = "${name}"; sourceTree = "<group>"; };`,
    ),
    before('/* End PBXBuildFile section */', `\t\t${resource} = {isa = PBXBuildFile; fileRef = ${file}; };`),
    before('\t\t\t\t504EC3131FED79650016851F /* Info.plist */,', `\t\t\t\t${file},`),
    before('\t\t\t\t2FAD9763203C412B000D30F8 /* config.xml in Resources */,', `\t\t\t\t${resource},`),
  ];
}

/** Replaces texts wherever they stand. One that is not there means that the template has changed. */
async function change(file, ...changes) {
  // Written back only after all changes have succeeded, so an error leaves the file as it was. The
  // changes run in turn, each on the result of the one before.
  let text = await readFile(file, 'utf8');
  for (const [from, to] of changes) {
    if (!text.includes(from)) throw new Error(`${file} no longer holds "${from}"`);
    // As a function, the new text goes in literally; as a string, a $& or $1 in it would be taken
    // as a pattern.
    text = text.replaceAll(from, () => to);
  }
  await writeFile(file, text);
}

if (isCommand(import.meta)) {
  // The build comes first, because cap add copies the built web app into the projects.
  await must('node', ['scripts/build.mjs']);
  // The fallback lies under .invalid, a reserved domain that never resolves: the projects can be
  // made without a website, but links to it will not open the app.
  const { website = 'https://www.keeper.invalid' } = await deploymentSettings();
  await generateNativeProjects({ website });
  console.log('The projects are in android/ and ios/.');
  // A missing file is only reported, since the projects can be generated without it.
  for (const [file, loss] of Object.entries(REPORTS))
    if (!existsSync(join(root, file))) console.log(`Without ${file} ${loss}.`);
}
