import { NgModule } from '@angular/core';
import { ActionSheetBlockComponent } from '../action-sheet-block/action-sheet-block.component';
import { ActionSheetButtonComponent } from '../action-sheet-button/action-sheet-button.component';
import { ActionSheetComponent } from './action-sheet.component';

const pieces = [ActionSheetComponent, ActionSheetBlockComponent, ActionSheetButtonComponent];

/** The three pieces that every sheet is made of. */
@NgModule({ imports: pieces, exports: pieces })
export class ActionSheetModule {}
