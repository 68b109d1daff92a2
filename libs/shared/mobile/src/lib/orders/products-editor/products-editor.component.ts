import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProductsEditorBaseComponent } from '@marlo/core/components/orders/recording/products-editor.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

@Component({
  selector: 'products-editor',
  imports: [TranslationRootModule],
  templateUrl: './products-editor.component.html',
  styleUrl: './products-editor.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProductsEditorComponent extends ProductsEditorBaseComponent {}
