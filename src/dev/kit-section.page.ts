import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, Type, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, RouterLink } from '@angular/router';
import { IonContent } from '@ionic/angular/standalone';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { MarloFacade } from '@marlo/core/store/facades/marlo.facade';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { combineLatest, first, map } from 'rxjs';
import { AbMobileAppGuard } from '../app/ab-mobile-app.guard';

/** Shows the file of `sections/` that the address names, once the user's tasks and contacts are in the store. */
@Component({
  selector: 'kit-section-page',
  imports: [IonContent, NgComponentOutlet, RouterLink],
  template: `
    <ion-content>
      <div class="kit">
        <h1><a routerLink="/kit">The kit</a> / {{ name }}</h1>
        @if (section(); as section) {
          <div class="kit__section"><ng-container *ngComponentOutlet="section" /></div>
        }
      </div>
    </ion-content>
  `,
  styleUrl: './kit.page.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page' },
})
export class KitSectionPage {
  private readonly marloFacade = inject(MarloFacade);
  private readonly tasksLoaded$ = inject(TasksFacade).tasksLoaded$.pipe(first(Boolean));

  protected readonly name = inject(ActivatedRoute).snapshot.paramMap.get('section');
  protected readonly section = toSignal(
    combineLatest([
      import(`./sections/${this.name}.section.ts`) as Promise<{ default: Type<unknown> }>,
      this.tasksLoaded$,
      inject(ContactsFacade).contactsLoaded$.pipe(first(Boolean)),
    ]).pipe(map(([file]) => file.default)),
  );

  constructor() {
    inject(AbMobileAppGuard).stopLoading();
    // the tab host, which asks for the rest of the user's data, is not here
    this.tasksLoaded$.pipe(takeUntilDestroyed()).subscribe(() => this.marloFacade.getLatestInformation());
  }
}
