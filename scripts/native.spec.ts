// @vitest-environment jsdom
import { copyFile, mkdir, mkdtemp, readdir, readFile, rm, symlink, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { generateNativeProjects } from './native.mjs';
import { root } from './tools.mjs';

/**
 * The temporary project that beforeAll generates once. The tests only read from it, so they can
 * run in any order.
 */
let folder = '';
const read = (file: string): Promise<string> => readFile(join(folder, file), 'utf8');
/**
 * DOMParser does not throw on malformed XML but returns a document that holds a parsererror
 * element. Without this check, a broken file would merely look like one in which the selectors
 * find nothing.
 */
const readXml = async (file: string): Promise<Document> => {
  const document = new DOMParser().parseFromString(await read(file), 'application/xml');
  expect(document.querySelector('parsererror')).toBeNull();
  return document;
};
/**
 * Keeps document order and yields null for an element that lacks the attribute, so comparing the
 * list with toEqual also pins the order and the gaps.
 */
const valuesOf = (document: Document, selector: string, attribute: string): (string | null)[] =>
  Array.from(document.querySelectorAll(selector), (element) => element.getAttribute(attribute));

// Lays out what the generator is given: the two configuration files, an empty page in place of a
// built app, and the installed packages. Generating takes far longer than an ordinary hook may,
// hence the limit of two minutes.
beforeAll(async () => {
  folder = await mkdtemp(join(tmpdir(), 'velmora-native-'));
  await mkdir(join(folder, 'dist/browser'), { recursive: true });
  await writeFile(join(folder, 'dist/browser/index.html'), '');
  // Linked, because copying all packages would be slow. The type 'junction' matters on Windows
  // only, where such a link needs no special rights.
  await symlink(join(root, 'node_modules'), join(folder, 'node_modules'), 'junction');
  for (const file of ['package.json', 'capacitor.config.ts'])
    await copyFile(join(root, file), join(folder, file));
  await generateNativeProjects({ folder, website: 'https://savers.example' });
}, 120_000);
// Removing the folder recursively deletes the link to node_modules, not the packages it points to.
afterAll(() => rm(folder, { recursive: true }));

describe('the Android project', () => {
  const resources = 'android/app/src/main/res';

  it('asks for no more than the app needs, and keeps its data on the phone', async () => {
    const manifest = await readXml('android/app/src/main/AndroidManifest.xml');
    // Only the last part of each name is compared: android.permission.CAMERA becomes CAMERA. The
    // list must match exactly, so a permission that a new plug-in brings along fails here until it
    // is added on purpose.
    expect(
      valuesOf(manifest, 'uses-permission', 'android:name').map((name) => name?.split('.').pop()),
    ).toEqual(['INTERNET', 'CAMERA', 'USE_BIOMETRIC', 'READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE']);
    expect(valuesOf(manifest, 'application', 'android:allowBackup')).toEqual(['false']);
    expect(valuesOf(manifest, 'application', 'android:usesCleartextTraffic')).toEqual(['false']);
  });

  it('handles links to the savers’ site and the URL schemes that end a flow', async () => {
    const manifest = await readXml('android/app/src/main/AndroidManifest.xml');
    // This list and the next one run in parallel. The first data element has the app's own scheme
    // and no host, hence the null; the second has https with the host of the website given to the
    // generator.
    expect(valuesOf(manifest, 'activity data', 'android:scheme')).toEqual(['velmora-savings', 'https']);
    expect(valuesOf(manifest, 'activity data', 'android:host')).toEqual([null, 'savers.example']);
    const settings = await readXml(`${resources}/xml/config.xml`);
    expect(valuesOf(settings, '[name=AllowedSchemes]', 'value')).toEqual(['velmora-savings']);
  });

  it('starts the activity that enlarges boxes with their text', async () => {
    const sources = await readdir(join(folder, 'android/app/src/main/java'), { recursive: true });
    const activities = sources.filter((name) => name.endsWith('MainActivity.java'));
    expect(activities).toHaveLength(1);
    const code = await read(`android/app/src/main/java/${activities[0] ?? ''}`);
    // The activity has to be in the package named by the application id. If the id is not found,
    // the text looked for becomes "package ;", which fails as well.
    const [, id] = /applicationId "(.+)"/.exec(await read('android/app/build.gradle')) ?? [];
    expect(code).toContain(`package ${id ?? ''};`);
    expect(code).toContain('setDefaultFontSize');
  });

  it('has every drawing, colour and file that it names', async () => {
    const files = (await readdir(join(folder, resources), { recursive: true })).filter((name) =>
      name.endsWith('.xml'),
    );
    const texts = await Promise.all(files.map((file) => read(`${resources}/${file}`)));
    const known = [
      ...files.map((file) => file.replace(/^(\w+)[^/\\]*[/\\](\w+)\.xml$/, '@$1/$2')),
      ...texts.flatMap((text) =>
        Array.from(text.matchAll(/<(\w+) name="([^"]+)"/g), ([, kind, name]) => `@${kind}/${name}`),
      ),
    ];
    const named = [...texts, await read('android/app/src/main/AndroidManifest.xml')].flatMap((text) =>
      Array.from(
        text.matchAll(/"(@\w+\/[\w.]+)"|>(@\w+\/[\w.]+)</g),
        ([, inside, content]) => inside ?? content,
      ),
    );
    // Proves that the pattern finds references at all; with an empty list the next check would
    // pass without testing anything.
    expect(named).toContain('@drawable/mark');
    expect(named.filter((name) => !known.includes(name ?? ''))).toEqual([]);
  });
});

describe('the iOS project', () => {
  const app = 'ios/App/App';

  it('explains its permissions in every language of the app', async () => {
    const settings = await readXml(`${app}/Info.plist`);
    const keys = Array.from(settings.querySelectorAll('key'), (key) => key.textContent);
    // The languages are read from the first array in the file, so another array placed before it
    // would break this test.
    const languages = Array.from(settings.querySelector('array')?.children ?? [], (code) => code.textContent);
    const project = await read('ios/App/App.xcodeproj/project.pbxproj');
    const [, regions = ''] = /knownRegions = \(([^)]*)/.exec(project) ?? [];
    // The project may list further regions, but none of the app's languages may be absent.
    expect(regions.match(/[\w-]+/g)).toEqual(expect.arrayContaining(languages));
    const { strings } = JSON.parse(await read(`${app}/InfoPlist.xcstrings`)) as {
      strings: Record<string, { localizations: object }>;
    };
    // Compared in both directions: a permission without a translated text fails, and so does a
    // text whose permission is gone.
    expect(Object.keys(strings).sort()).toEqual(
      keys.filter((key) => key.endsWith('UsageDescription')).sort(),
    );
    expect(keys).toContain('NSFaceIDUsageDescription');
    for (const { localizations } of Object.values(strings))
      expect(Object.keys(localizations).sort()).toEqual(languages.sort());
  });

  it('is for the phones that can read the app', async () => {
    const project = await read('ios/App/App.xcodeproj/project.pbxproj');
    // The setting can occur once per build configuration. The set folds equal lines into one, so a
    // single differing version fails, and so does finding none.
    expect(new Set(project.match(/IPHONEOS_DEPLOYMENT_TARGET = .+/g))).toEqual(
      new Set(['IPHONEOS_DEPLOYMENT_TARGET = 16.4;']),
    );
    expect(await read('ios/App/Podfile')).toContain("platform :ios, '16.4'");
  });

  it('offers the page every language of the app', async () => {
    const { baseBlock } = await import('../src/app/core/config/base-block');
    // Takes two-letter codes with or without a region: from both <string>fr</string> and
    // <string>fr-CA</string> the match ends in "fr", which slice(-2) keeps. Longer strings in the
    // file do not match.
    const languages = (await read(`${app}/Info.plist`)).match(/<string>[a-z]{2}(?=<|-)/g);
    const { supportedLangs } = baseBlock({ origin: '', href: '' } as Location).config.translate;
    expect(new Set(languages?.map((text) => text.slice(-2)))).toEqual(new Set(supportedLangs));
  });

  it('packs the files laid over the template', async () => {
    const project = await read('ios/App/App.xcodeproj/project.pbxproj');
    // Follows the project's chain of 24-character ids: the path leads to the file's id, and that
    // to the id of the entry that packs it. The first must be in a group's children, the second in
    // a list of files. An id that is not found turns into the text "undefined", which the later
    // patterns then fail to find.
    for (const name of ['InfoPlist.xcstrings', 'PrivacyInfo.xcprivacy']) {
      const [, file] = new RegExp(`(\\w{24}) = .*path = "${name}"`).exec(project) ?? [];
      const [, resource] = new RegExp(`(\\w{24}) = .*fileRef = ${file};`).exec(project) ?? [];
      expect(project).toMatch(new RegExp(`children = \\([^)]*${file},`));
      expect(project).toMatch(new RegExp(`files = \\([^)]*${resource},`));
    }
    expect(await read(`${app}/App.entitlements`)).toContain('applinks:savers.example');
  });
});

it('packs no plug-in that the app does not call', async () => {
  const packed = JSON.parse(await read('android/app/src/main/assets/capacitor.plugins.json')) as {
    pkg: string;
  }[];
  // A plug-in counts as called when its package name appears in single quotes in one of these
  // files. The folder must hold files only, since reading a subfolder as text would fail.
  const bridge = join(root, 'src/app/core/bridge/native');
  const calls = await Promise.all(
    (await readdir(bridge)).map((file) => readFile(join(bridge, file), 'utf8')),
  );
  expect(packed.map(({ pkg }) => pkg).filter((name) => !calls.join('').includes(`'${name}'`))).toEqual([]);
});
