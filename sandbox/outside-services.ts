import { readFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import { Hono } from 'hono';

const GREEN = '#00853a';

/** Replaces outside services: the phone's location, personalised content, and pictures of campaigns. */
export function createOutsideServices(): Hono {
  const services = new Hono();

  services.get('/json/:key', (context) =>
    context.json({
      country_code: 'PE',
      country_name: 'Peru',
      city: 'Lima',
      postal: '15001',
      latitude: -12.0464,
      longitude: -77.0428,
      IPv4: '127.0.0.1',
      state: 'Lima',
    }),
  );

  // The analytics tag sends the demo campaigns on every platform, so this answer is empty.
  services.post('/rest/v1/delivery', (context) => context.json({ execute: { mboxes: [] } }));

  services.get('/sandbox/pictures/:name{[a-z-]+\\.svg}', async (context) => {
    const name = context.req.param('name').replace('.svg', '-duotone.svg');
    const file = fileURLToPath(import.meta.resolve(`@phosphor-icons/core/duotone/${name}`));
    const picture = await readFile(file, 'utf8').catch(() => undefined);
    if (!picture) return context.notFound();
    return context.body(picture.replaceAll('currentColor', GREEN), 200, { 'content-type': 'image/svg+xml' });
  });
  return services;
}
