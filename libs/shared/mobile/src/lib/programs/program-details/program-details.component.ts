import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ProgramDetailsBaseComponent } from '@marlo/core/components/programs/program-details.base';
import { CoreModule } from '@marlo/core/modules/core.module';
import { OpenLinksService } from '@marlo/core/services/navigation/open-links.service';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';

/** A programme's description, in its own modal and as a tab of the overview. */
@Component({
  selector: 'program-details',
  imports: [CoreModule, EmptyStateComponent],
  templateUrl: './program-details.component.html',
  styleUrl: './program-details.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramDetailsComponent extends ProgramDetailsBaseComponent {
  private readonly openLinksService = inject(OpenLinksService);

  openLink(url: string): void {
    void this.openLinksService.openLink(url);
  }
}
