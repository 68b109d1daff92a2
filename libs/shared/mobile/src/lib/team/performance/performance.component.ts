/*
 * Shows a graph and statistics, of which one is hidden while the other is active. On init the
 * user's firm decides which graph is created and, together with the contact, whether there are
 * tabs to switch with. The graph is not in the template but is created by code in a container
 * there. Both parts stay in the DOM, so switching tabs keeps their state.
 */
import {
  ChangeDetectionStrategy,
  Component,
  OnInit,
  Type,
  ViewContainerRef,
  inject,
  input,
  inputBinding,
  signal,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { EventNames } from '@marlo/core/constants/event-names';
import { SORVANE_WHITELABEL } from '@marlo/core/constants/firms/white-labeled-mlms';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { MarloTabComponent } from '@marlo/ui-kit/marlo-tab/marlo-tab.component';
import { MarloTabsComponent } from '@marlo/ui-kit/marlo-tabs/marlo-tabs.component';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { PerformanceGraphComponent } from '../performance-graph/performance-graph.component';
import { PerformanceStatsComponent } from '../performance-stats/performance-stats.component';
import { VqPerformanceGraphComponent } from '../vq-performance-graph/vq-performance-graph.component';
import { PerformanceTabType } from './performance-tab-type';

/** How the user and the team are doing, or one member; in the graph of the user's firm. */
@Component({
  selector: 'performance',
  imports: [
    MarloTabComponent,
    MarloTabsComponent,
    PerformanceStatsComponent,
    TrackEventDirective,
    TranslationRootModule,
  ],
  template: `
    @if (!contact()) {
      <h1>{{ 'overall_team_performance' | transloco }}</h1>
    }
    @if (showTabs()) {
      <marlo-tabs class="capitals">
        @for (tab of tabs; track tab.type) {
          <marlo-tab
            trackEvent
            [eventName]="EventNames.TeamCareButton"
            [eventProperties]="{ button: tab.title }"
            [title]="tab.title | transloco"
            [active]="activeTab() === tab.type"
            (onClick)="setTab(tab.type)"
          />
        }
      </marlo-tabs>
    }
    <div [hidden]="activeTab() !== Tab.Graph"><ng-container #graphArea /></div>
    <div [hidden]="activeTab() !== Tab.Stats"><performance-stats [contact]="contact()" /></div>
  `,
  styles: `
    @use 'mixins';

    :host {
      display: block;
    }

    h1 {
      @include mixins.modal-heading;

      margin: 0 0 var(--space-3);
      font-weight: var(--font-weight-bold);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PerformanceComponent implements OnInit {
  /** None for the user's own. */
  readonly contact = input<Contact>();

  /**
   * The container stands outside any condition in the template, so it is there when ngOnInit needs
   * it; a required query throws when it finds nothing.
   */
  private readonly graphArea = viewChild.required('graphArea', { read: ViewContainerRef });

  /**
   * Undefined until the facade emits. ngOnInit reads it once, so the choice of graph and tabs
   * rests on the value at that moment.
   */
  readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);
  readonly activeTab = signal(PerformanceTabType.Graph);
  readonly showTabs = signal(false);
  graphLoaded = false;

  protected readonly Tab = PerformanceTabType;
  protected readonly tabs = [
    { type: PerformanceTabType.Graph, title: 'personal_stats' },
    { type: PerformanceTabType.Stats, title: 'team_stats' },
  ];
  protected readonly EventNames = EventNames;

  ngOnInit(): void {
    const showsVolume = this.mlm() === SORVANE_WHITELABEL;
    this.loadGraph(showsVolume ? VqPerformanceGraphComponent : PerformanceGraphComponent);
    // Tabs need a known firm, the usual graph and no contact. A single member therefore gets the
    // graph alone, as activeTab starts there and only the tabs in the template change it.
    this.showTabs.set(!!this.mlm() && !showsVolume && !this.contact());
  }

  setTab(tab: PerformanceTabType): void {
    this.activeTab.set(tab);
  }

  /**
   * Creates the graph once. createComponent appends to the container, so without the flag a second
   * call would put another graph beside the first.
   */
  loadGraph(component: Type<unknown>): void {
    if (!this.graphLoaded) {
      // The signals themselves are bound and not their present values, so a later contact or firm
      // still reaches the graph. A component passed in here needs inputs with both of these names.
      const bindings = [inputBinding('contact', this.contact), inputBinding('mlm', this.mlm)];
      this.graphArea().createComponent(component, { bindings });
      this.graphLoaded = true;
    }
  }
}
