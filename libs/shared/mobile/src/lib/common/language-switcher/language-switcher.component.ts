/*
 * Offers a select of languages that can also serve as a form control. The stream of users feeds
 * both the options and the chosen value. A choice goes out as a locale for the user's record or,
 * while no user is loaded, as a code straight to the language service.
 */
import {
  CUSTOM_ELEMENTS_SCHEMA,
  ChangeDetectionStrategy,
  Component,
  OnInit,
  computed,
  inject,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { SelectCustomEvent } from '@ionic/angular/standalone';
import { AbstractControlValueAccessor, MakeProvider } from '@marlo/core/abstracts/control-value-accessor';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { DefaultLangCode, langToLocale } from '@marlo/core/constants/locale/languages';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { LanguageService } from '@marlo/core/services/locale/language.service';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { filter } from 'rxjs';
import { defineIonSelect } from '../ion-select';

/** Picks among the languages of the user's firm. The app's language follows the user's record. */
@Component({
  selector: 'language-switcher',
  imports: [TranslationRootModule],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  providers: [MakeProvider(LanguageSwitcherMobileComponent)],
  template: `
    <ion-select
      interface="action-sheet"
      label-placement="stacked"
      [label]="'language' | transloco"
      [interfaceOptions]="{ header: 'language' | transloco }"
      [cancelText]="'cancel' | transloco"
      [value]="value"
      (ionChange)="updateLanguage($any($event))"
      (ionBlur)="onTouched()"
    >
      @for (language of languages(); track language.code) {
        <ion-select-option [value]="language.code">{{ language.name }}</ion-select-option>
      }
    </ion-select>
  `,
  styles: `
    @use 'select';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LanguageSwitcherMobileComponent extends AbstractControlValueAccessor implements OnInit {
  private readonly languageService = inject(LanguageService);
  private readonly userFacade = inject(UserFacade);

  /**
   * Built in a field because `takeUntilDestroyed` without an argument needs an injection context,
   * which `ngOnInit` no longer has.
   */
  private readonly user$ = this.userFacade.marloUser$.pipe(
    filter(user => !!user),
    takeUntilDestroyed(),
  );
  /**
   * Null until the first user arrives, and not set back afterwards, since the stream drops empty
   * users.
   */
  private readonly user = signal<MarloUser | null>(null);
  /**
   * The options depend on the user's partner, so there are none before a user is known.
   */
  protected readonly languages = computed(() => {
    const user = this.user();
    return user ? this.languageService.getActiveLanguages(user.getPartnerMLM()) : [];
  });

  constructor() {
    super();
    // The template uses the bare custom elements, which stay inert until they are registered.
    defineIonSelect();
  }

  ngOnInit(): void {
    // Runs for each new user record, so a locale that changes elsewhere replaces the value shown
    // here.
    this.user$.subscribe(user => {
      this.user.set(user);
      this.value = this.languageOf(user);
    });
  }

  /**
   * The value is set first, so the choice shows whichever branch follows. It must be a key of
   * `langToLocale`, as the record takes a locale and not a code.
   */
  protected updateLanguage({ detail: { value } }: SelectCustomEvent<keyof typeof langToLocale>): void {
    this.value = value;
    if (this.user()) {
      void this.userFacade.updateUserLocale(langToLocale[value]);
    } else {
      this.languageService.switchLanguage(value);
    }
  }

  /**
   * Picks a first wish and a fallback. A user with the locale 'fr-FR' wants 'fr', or else the
   * device's language; a user without a locale wants the device's language, or else
   * `DefaultLangCode`. The wish wins if the user's partner supports it.
   */
  private languageOf(user: MarloUser): string {
    const ofDevice = this.languageService.getDeviceLanguage();
    const [wanted, otherwise] = user.locale ? [user.locale.slice(0, 2), ofDevice] : [ofDevice, DefaultLangCode];
    return this.languageService.checkSupportedLanguage(wanted, user.getPartnerMLM()) ? wanted : otherwise;
  }
}
