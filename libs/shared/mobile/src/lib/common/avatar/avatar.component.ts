import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import { AvatarBaseComponent } from '@marlo/core/components/common/avatar.base';

const MODIFIERS = [
  'inverted',
  'small',
  'smaller',
  'smallest',
  'medium',
  'grey',
  'large',
  'largest',
  'fill',
  'rectangle',
] as const;

@Component({
  selector: 'avatar',
  templateUrl: './avatar.component.html',
  styleUrl: './avatar.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AvatarComponent extends AvatarBaseComponent {
  protected readonly classes = computed(() =>
    ['component', ...MODIFIERS.filter(modifier => this[modifier]()).map(modifier => `component--${modifier}`)].join(
      ' ',
    ),
  );
}
