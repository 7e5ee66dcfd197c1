/*
 * Checks what `NativeFileStore` and `NativeStatusBar` hand to their Capacitor plug-ins, which are
 * replaced by mocks.
 */
import type { SystemBars } from '@capacitor/core';
import type { FilesystemPlugin } from '@capacitor/filesystem';
import type { StatusBarPlugin } from '@capacitor/status-bar';
import { NativeFileStore, NativeStatusBar } from './native-phone';

const files = {
  writeFile: vi.fn<FilesystemPlugin['writeFile']>(),
  getUri: vi.fn<FilesystemPlugin['getUri']>(),
};
const statusBar = { setStyle: vi.fn<StatusBarPlugin['setStyle']>() };
const systemBars = { setStyle: vi.fn<typeof SystemBars.setStyle>() };
// Only the plug-in object is replaced. The rest of the module stays real, so enums such as
// `Directory` and `Style` keep the values that the tests expect.
vi.mock('@capacitor/filesystem', async (load) => ({ ...(await load<object>()), Filesystem: files }));
vi.mock('@capacitor/status-bar', async (load) => ({ ...(await load<object>()), StatusBar: statusBar }));
vi.mock('@capacitor/core', async (load) => ({ ...(await load<object>()), SystemBars: systemBars }));

describe('the phone', () => {
  it('keeps documents where an iPhone backs nothing up', async () => {
    files.getUri.mockResolvedValue({ uri: 'file:///NoCloud/a.pdf' });
    const written = await new NativeFileStore().write('a.pdf', 'data:application/pdf;base64,w6k=');
    expect(written).toEqual({ uri: 'file:///NoCloud/a.pdf' });
    // Both calls must name the same path and directory, or the address returned would belong to
    // another file than the one written. The data arrives without the head of its data URL, as
    // `w6k=`.
    const file = { path: 'a.pdf', directory: 'LIBRARY_NO_CLOUD' };
    expect(files.writeFile).toHaveBeenCalledWith({ ...file, data: 'w6k=', recursive: true });
    expect(files.getUri).toHaveBeenCalledWith(file);
  });

  it('keeps its clock white after a turn, and leaves the navigation bar to the system', async () => {
    await new NativeStatusBar().setStyle();
    expect(statusBar.setStyle).toHaveBeenCalledWith({ style: 'DARK' });
    expect(systemBars.setStyle).toHaveBeenCalledWith({ style: 'DARK', bar: 'StatusBar' });
  });
});
