import { DOCUMENT, Injectable, inject } from '@angular/core';
import { MLM } from '../../constants/firms/mlm';
import { MLMS } from '../../constants/firms/mlms';
import * as countryAliases from '../locale/country-aliases';
import { PlatformService } from '../platform/platform.service';
import { ShareService } from '../platform/share.service';
import { getPercentage } from '../../utils/percentage';
import { dateRandom, getDistinctRandomishNumbersInRange } from '../../utils/random';
import { splitArrays } from '../../utils/split-arrays';
import { hashCode, isValidURL, removeHtmlTags } from '../../utils/texts';

const NON_INTEGRATED = 'non-integrated';

/** Small operations that all layers share. */
@Injectable({ providedIn: 'root' })
export class UtilsService {
  private readonly document = inject(DOCUMENT);
  private readonly body = this.document.body;
  private readonly platform = inject(PlatformService);
  private readonly share = inject(ShareService);

  readonly isCountryUnitedStates = countryAliases.isCountryUnitedStates;
  readonly isCountryUK = countryAliases.isCountryUK;
  readonly countriesIncludeUnitedStates = countryAliases.countriesIncludeUnitedStates;
  readonly countriesIncludeUK = countryAliases.countriesIncludeUK;
  readonly isCountryIncluded = countryAliases.isCountryIncluded;
  readonly isCountryMetric = countryAliases.isCountryMetric;
  readonly dateRandom = dateRandom;
  readonly momentRandom = dateRandom;
  readonly getDistinctRandomishNumbersInRange = getDistinctRandomishNumbersInRange;
  readonly getPercentage = getPercentage;
  readonly hashCode = hashCode;
  readonly isValidURL = isValidURL;
  readonly removeHtmlTags = removeHtmlTags;
  readonly splitArrays = splitArrays;

  /** Gives the page the firm's looks; without a firm, takes every firm's looks away. */
  activateMLMTheme(mlm?: MLM | null): void {
    if (!mlm) {
      this.body.classList.remove(...MLMS.flatMap(({ themeClass }) => themeClass || []));
    } else if (mlm.integration && mlm.themeClass) {
      this.body.classList.remove(NON_INTEGRATED);
      this.body.classList.add(mlm.themeClass);
    } else {
      this.body.classList.add(NON_INTEGRATED);
    }
  }

  alphabetArray(): string[] {
    return [...'abcdefghijklmnopqrstuvwxyz'];
  }

  isWindows(): boolean {
    return navigator.userAgent.includes('Win');
  }

  isiOS(): boolean {
    return /iPad|iPhone|iPod/.test(navigator.platform);
  }

  isChrome(): boolean {
    return navigator.userAgent.includes('Chrome') && navigator.vendor.includes('Google Inc');
  }

  isAndroid(): boolean {
    return /android/i.test(navigator.userAgent);
  }

  isTouchDevice(): boolean {
    return 'ontouchstart' in window || navigator.maxTouchPoints > 0;
  }

  copyToClipboard(element: HTMLInputElement | HTMLTextAreaElement): void {
    if (this.isiOS()) {
      this.iosCopyToClipboard(element);
    } else {
      element.select();
      this.document.execCommand('copy');
    }
  }

  /** iPhones copy only from what could be edited. */
  iosCopyToClipboard(element: HTMLInputElement | HTMLTextAreaElement): void {
    const { contentEditable, readOnly } = element;
    element.contentEditable = 'true';
    element.readOnly = false;
    getSelection()?.selectAllChildren(element);
    element.setSelectionRange(0, 999999);
    element.contentEditable = contentEditable;
    element.readOnly = readOnly;
    this.document.execCommand('copy');
  }

  /** Says whether the text was copied: the phone may refuse it. */
  async copyTextToClipboard(text: string): Promise<boolean> {
    if (this.platform.isNative) {
      // Android's web view lets no page write there
      return this.share.copy(text);
    }
    try {
      await navigator.clipboard.writeText(text);
      return true;
    } catch {
      return false;
    }
  }

  exportBase64ToCsv(base64: string, fileName: string): void {
    const bytes = Uint8Array.from(atob(base64), character => character.charCodeAt(0));
    // spreadsheets know by the mark at its beginning how the file is written
    const text = new TextDecoder('utf-8', { fatal: true, ignoreBOM: true }).decode(bytes);
    const address = URL.createObjectURL(new Blob([text], { type: 'data:application/octet-stream;base64' }));
    const link = this.document.createElement('a');
    if ('download' in link) {
      Object.assign(link, { href: address, target: '_blank', download: `${fileName}.csv` }).click();
    }
    setTimeout(() => URL.revokeObjectURL(address), 60_000);
  }
}
