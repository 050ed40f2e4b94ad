import { inject, Injectable } from '@angular/core';
import { PERMISSION } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';

/** Knows what the signed-in user may do. */
@Injectable({ providedIn: 'root' })
export class PermissionStorageService {
  private readonly storage = inject(StorageService);

  async getPermissionModule(module: string): Promise<boolean> {
    const permissions = await this.storage.get<readonly string[]>(PERMISSION);
    return permissions?.includes(module) ?? false;
  }
}
