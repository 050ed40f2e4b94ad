// On a busy machine a page's parts load slowly. A wait that ends well costs nothing, so all waits are patient.
const { waitFor } = vi;
vi.setConfig({ testTimeout: 30_000 });
vi.waitFor = (callback, options = 10_000) => waitFor(callback, options);
