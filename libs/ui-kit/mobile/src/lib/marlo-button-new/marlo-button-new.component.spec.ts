/*
 * Renders the button and reads the DOM to check which sizes follow from type and size, and that
 * loading disables it.
 */
import { TestBed } from '@angular/core/testing';
import { MarloButtonNewComponent } from './marlo-button-new.component';

/**
 * Sets an icon and the loader unless told otherwise, so that there is a glyph and a spinner to
 * measure.
 */
async function show(inputs: Record<string, unknown>) {
  const fixture = TestBed.createComponent(MarloButtonNewComponent);
  fixture.autoDetectChanges();
  Object.entries({ icon: 'heart', loader: true, ...inputs }).forEach(([name, value]) =>
    fixture.componentRef.setInput(name, value),
  );
  await fixture.whenStable();
  return fixture.nativeElement.querySelector('button') as HTMLButtonElement;
}

describe('MarloButtonNewComponent', () => {
  // The glyph's pixels are divided by 16: 28 gives 1.75rem. An empty size counts as none, so brand
  // falls back to lg.
  it.each([
    [{ type: 'none' }, 'lg', '1.75rem', 'sm'],
    [{ type: 'standard' }, 'md', '1.125rem', 'xs'],
    [{ type: 'standard', size: 'xl' }, 'xl', '2rem', 'sm'],
    [{ type: 'brand', size: '' }, 'lg', '1.75rem', 'sm'],
  ])('%o gives the size %s, a glyph of %s and a spinner of size %s', async (inputs, size, glyph, spinner) => {
    const button = await show(inputs);
    expect(button.classList).toContain(`component--${size}`);
    expect(button.querySelector<HTMLElement>('marlo-icon')!.style.fontSize).toBe(glyph);
    expect(button.querySelector('marlo-loader-spinner')!.innerHTML).toContain(`component__loader--${spinner}`);
  });

  // Disabled is false here, so the loader alone must block the button.
  it('takes no taps while it loads', async () => {
    expect((await show({ disabled: false })).disabled).toBe(true);
  });
});
