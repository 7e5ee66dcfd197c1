import { readSettings } from './deployment.mjs';

it('takes the settings of a deployment, and names a misspelt one without its value', async () => {
  const settings = {
    apiRoot: 'https://api.example',
    fileHosts: ['files.example'],
    biometricSecret: 's3cret',
  };
  expect(await readSettings(JSON.stringify(settings))).toEqual(settings);

  await expect(readSettings('{ "apiKeys": "s3cret" }')).rejects.toThrow(/^apiKeys is none of the names/);
  await expect(readSettings('{ "local": true }')).rejects.toThrow('stay on this machine');
  await expect(readSettings('{ "apiKey": s3cret }')).rejects.toThrow(/^this is no valid JSON$/);
});
