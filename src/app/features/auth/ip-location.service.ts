import { HttpBackend, HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { environment } from '@env';
import { LocationResponse } from './location-response';

/** Finds the user's location, for the e-mail about a forgotten password. */
@Injectable({ providedIn: 'root' })
export class IpLocationService {
  /** An outside service: it must not get the bank's headers or the session. */
  private readonly http = new HttpClient(inject(HttpBackend));

  location(): Observable<LocationResponse> {
    const { uri, key } = environment.ipLocation;
    return this.http
      .get<Parameters<typeof LocationResponse.createFormObject>[0]>(`${uri}/json/${key}`)
      .pipe(map(LocationResponse.createFormObject));
  }

  getLocationFormatted({ city, countryName }: Pick<LocationResponse, 'city' | 'countryName'>): string {
    const country = this.getSpanishCountryName(countryName);
    return city == null ? country : `${city}, ${country}`;
  }

  getSpanishCountryName(name: string): string {
    return name === 'Peru' ? 'Perú' : name;
  }
}
