import { Directive } from '@angular/core';
import type { ILoadingOverlayParams } from 'ag-grid-community';

/** What lies over the grid while a block loads. */
@Directive()
export abstract class DataGridLoadingOverlayBaseComponent {
  params?: ILoadingOverlayParams;

  agInit(params: ILoadingOverlayParams): void {
    this.params = params;
  }
}
