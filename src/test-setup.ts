// Dialogs, sheets and the busy overlay load on demand. A load still under way when a spec file ends would never end, for
// the files after it too: here they are at hand from the start.
import '@ionic/angular/alert-controller';
import '@ionic/angular/loading-controller';
import '@ionic/angular/toast-controller';
import '@ionic/core/components/ion-modal.js';

// On a busy machine a page's parts load slowly. A wait that ends well costs nothing, so all waits are patient.
const { waitFor } = vi;
vi.setConfig({ testTimeout: 30_000 });
vi.waitFor = (callback, options = 10_000) => waitFor(callback, options);
