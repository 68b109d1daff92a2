/*
 * Capitalizes a text for templates and for code that injects the pipe; null, undefined and an
 * empty text come back unchanged.
 */
import { Injectable, Pipe, PipeTransform } from '@angular/core';
import { capitalize } from '../utils/capitalize';

@Injectable({ providedIn: 'root' })
@Pipe({ name: 'capitalize' })
export class CapitalizePipe implements PipeTransform {
  transform<T extends string | null | undefined>(text: T): string | T {
    return text ? capitalize(text) : text;
  }
}
