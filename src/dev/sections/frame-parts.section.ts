/*
 * Shows a collection of shared frame pieces, such as boxes, loaders and buttons, on one page. The
 * class is empty, so the template has no state or handler of its own to read, and the values it
 * shows are written in the markup. With OnPush and no inputs or signals, nothing in this class
 * asks for a second render.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ContentBoxComponent } from '@marlo/shared/common/content-box/content-box.component';
import { EmptyStateComponent } from '@marlo/shared/common/empty-state/empty-state.component';
import { LoaderSpinnerComponent } from '@marlo/shared/common/loader-spinner/loader-spinner.component';
import { LoaderComponent } from '@marlo/shared/common/loader/loader.component';
import { MenuButtonComponent } from '@marlo/shared/common/menu-button/menu-button.component';
import { ModalButtonComponent } from '@marlo/shared/common/modal-button/modal-button.component';
import { ModalSectionHeaderComponent } from '@marlo/shared/common/modal-section-header/modal-section-header.component';
import { PrimaryButtonComponent } from '@marlo/shared/common/primary-button/primary-button.component';

/**
 * A standalone component knows just the elements listed in its imports, so a new piece in the
 * template needs its class here too. The inverse rule is scoped to this template and does not
 * reach into the child components.
 */
@Component({
  selector: 'kit-frame-parts',
  imports: [
    ContentBoxComponent,
    EmptyStateComponent,
    LoaderComponent,
    LoaderSpinnerComponent,
    MenuButtonComponent,
    ModalButtonComponent,
    ModalSectionHeaderComponent,
    PrimaryButtonComponent,
  ],
  templateUrl: './frame-parts.section.html',
  styles: `
    .inverse {
      border-radius: var(--border-radius-primary);
      background: var(--brand-primary);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class FramePartsSection {}
