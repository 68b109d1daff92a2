import { Injectable, Pipe, PipeTransform, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';

/** A country in the user's language, also by its code. Not for regions: "CA" is California, too. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'translatePlace' })
export class TranslatePlacePipe implements PipeTransform {
  private readonly transloco = inject(TranslocoService);

  transform(place: string | null | undefined): string {
    const key = `places.${place}`;
    const translation: string = place ? this.transloco.translate(key) : '';
    return translation === key ? (place ?? '') : translation;
  }
}
