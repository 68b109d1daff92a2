/*
 * Tries the crop directive from choosing a picture to showing the cut-out. start() draws a picture
 * and hands it to the directive, the buttons and the slider turn and zoom it, and accept() asks
 * for the crop and shows it.
 */
import { ChangeDetectionStrategy, Component, signal, viewChild } from '@angular/core';
import { CropOptions, ImageCropBase } from '@marlo/core/directives/image-crop.directive';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';

@Component({
  selector: 'kit-crop',
  imports: [ImageCropBase, UiKitMobileModule],
  template: `
    <section id="crop">
      <h2>Picture crop</h2>
      <img #crop="imageCrop" alt="" [cropOptions]="options" />
      <marlo-button type="STANDARD" text="Choose a picture" (onClick)="start()" />
      <marlo-button type="STANDARD" text="Turn" (onClick)="crop.setRotate(90)" />
      <marlo-slider
        label="Crop zoom"
        [min]="0"
        [max]="1.5"
        [step]="0.01"
        [_value]="0.5"
        (valueChanged)="crop.setZoom($event)"
      />
      <marlo-button type="STANDARD" text="Accept" (onClick)="accept()" />
      @if (result(); as source) {
        <img alt="The crop" [src]="source" />
      }
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class CropSection {
  protected readonly options: CropOptions = { viewport: { width: 200, height: 200, type: 'circle' } };
  protected readonly result = signal('');
  /**
   * The template's own 'crop' is its reference variable, not this field. A required query throws
   * if read before the view exists, so it is left to the handlers of taps.
   */
  private readonly crop = viewChild.required(ImageCropBase);

  protected async start(): Promise<void> {
    const face = new Image(900, 1200);
    face.src = '/media/faces/3.svg';
    // Waits until the picture can be drawn; if it fails to load, this rejects and the directive
    // gets nothing.
    await face.decode();
    const canvas = document.createElement('canvas');
    // The size has to be set before drawing, since setting it wipes a canvas.
    Object.assign(canvas, { width: face.width, height: face.height });
    // Fits the picture into a square of 900, starting 150 down. On a canvas 1200 high that leaves
    // 150 empty above and below.
    canvas.getContext('2d')!.drawImage(face, 0, 150, 900, 900);
    this.crop().setImage(canvas.toDataURL());
  }

  protected async accept(): Promise<void> {
    const blob = await this.crop().accept();
    // Without a blob the source is empty, and the template shows no crop.
    this.result.set(blob ? URL.createObjectURL(blob) : '');
  }
}
