import {
  AfterViewInit,
  ComponentRef,
  Directive,
  ElementRef,
  OnDestroy,
  ViewContainerRef,
  inject,
  input,
  output,
} from '@angular/core';
import type { ImageCroppedEvent, ImageCropperComponent } from 'ngx-image-cropper';

export interface CropOptions {
  /** The window that the picture is placed under, in pixels. */
  viewport: { width: number; height: number; type?: 'circle' | 'square' };
  /** The picture always covers the window. */
  enforceBoundary?: boolean;
  /** Set by the directive. */
  update?: (crop: ImageCroppedEvent) => void;
}

/** With this factor a picture just fits into the crop area. */
const FITTING_ZOOM = 0.5;
const SMALLEST_SCALE = 0.2;

/** Lets the user drag and zoom a picture under a fixed window. The cropper itself is loaded with the first picture. */
@Directive({ selector: 'img[cropOptions]', exportAs: 'imageCrop', host: { '[hidden]': 'true' } })
export class ImageCropBase implements AfterViewInit, OnDestroy {
  private readonly container = inject(ViewContainerRef);

  readonly cropOptions = input.required<CropOptions>();
  readonly update = output<ImageCroppedEvent>();
  /** The file is no picture that the phone can show. */
  readonly loadFailed = output<void>();

  readonly element = inject<ElementRef<HTMLImageElement>>(ElementRef).nativeElement;
  cropper?: Promise<ComponentRef<ImageCropperComponent>>;
  private quarterTurns = 0;

  ngAfterViewInit(): void {
    this.init();
  }

  ngOnDestroy(): void {
    this.reset();
  }

  init(): void {
    this.cropOptions().update = crop => this.update.emit(crop);
    this.cropper ??= this.createCropper();
  }

  reset(): void {
    void this.cropper?.then(cropper => cropper.destroy());
    this.cropper = undefined;
  }

  setImage(address: string): void {
    this.quarterTurns = 0;
    // else the cropper takes each pixel of a drag for a percent
    void this.set({ imageURL: address, transform: { translateUnit: 'px' }, canvasRotation: 0 });
  }

  async setZoom(zoom: number): Promise<void> {
    const cropper = await this.cropper;
    const scale = Math.max(zoom / FITTING_ZOOM, SMALLEST_SCALE);
    await this.set({ transform: { ...cropper?.instance.transform, scale } });
  }

  setRotate(degrees: number): void {
    this.quarterTurns = (this.quarterTurns + Math.round(degrees / 90) + 4) % 4;
    void this.set({ canvasRotation: this.quarterTurns });
  }

  /** A square or rectangular PNG of the window's size; nothing without a picture. */
  async accept(): Promise<Blob | null> {
    const cropper = await this.cropper;
    const result = await cropper?.instance.crop('blob');
    return result?.blob ?? null;
  }

  private async set(inputs: Partial<ImageCropperComponent>): Promise<void> {
    const cropper = await this.cropper;
    for (const [name, value] of Object.entries(inputs)) {
      cropper?.setInput(name, value);
    }
    cropper?.changeDetectorRef.detectChanges();
  }

  private async createCropper(): Promise<ComponentRef<ImageCropperComponent>> {
    const { ImageCropperComponent } = await import('ngx-image-cropper');
    const cropper = this.container.createComponent(ImageCropperComponent);
    const { viewport, enforceBoundary } = this.cropOptions();
    const inputs: Partial<ImageCropperComponent> = {
      allowMoveImage: true,
      aspectRatio: viewport.width / viewport.height,
      autoCrop: true,
      containWithinAspectRatio: !enforceBoundary,
      cropperStaticHeight: viewport.height,
      cropperStaticWidth: viewport.width,

      format: 'png',
      hideResizeSquares: true,
      imageQuality: 100,
      output: 'blob',
      resizeToHeight: viewport.height,
      resizeToWidth: viewport.width,
      roundCropper: viewport.type === 'circle',
    };
    for (const [name, value] of Object.entries(inputs)) {
      cropper.setInput(name, value);
    }
    cropper.instance.imageCropped.subscribe(crop => this.cropOptions().update?.(crop));
    cropper.instance.loadImageFailed.subscribe(() => this.loadFailed.emit());
    cropper.instance.transformChange.subscribe(transform => cropper.setInput('transform', transform));
    return cropper;
  }
}
