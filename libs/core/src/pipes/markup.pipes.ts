import { Pipe, PipeTransform } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { escapeHtml, escapeParams } from '../utils/texts';

/** A text with markup of its own, whose parameters can bring none: `[innerHTML]="key | translocoHtml: { name }"`. */
@Pipe({ name: 'translocoHtml', pure: false })
export class TranslocoHtmlPipe extends TranslocoPipe implements PipeTransform {
  override transform(key?: string | null, params?: Record<string, unknown>): string {
    return super.transform(key, escapeParams(params));
  }
}

/** Outside text for an input that is rendered as markup: `[label]="list.name | escapeHtml"`. */
@Pipe({ name: 'escapeHtml' })
export class EscapeHtmlPipe implements PipeTransform {
  readonly transform = escapeHtml;
}
