import { ApplicationRef, ComponentRef, EnvironmentInjector, Injector, Type, createComponent } from '@angular/core';

/** A component that the grid places. It hears its parameters once, before it is drawn. */
export interface GridComponent {
  agInit(params: never): void;
}

/** The components, by the same names, as the plain classes that the grid takes. */
export function forGrid(components: Record<string, Type<GridComponent>>, injector: Injector): Record<string, unknown> {
  return Object.fromEntries(Object.entries(components).map(([name, type]) => [name, adapt(type, injector)]));
}

function adapt(type: Type<GridComponent>, elementInjector: Injector) {
  const application = elementInjector.get(ApplicationRef);
  const environmentInjector = elementInjector.get(EnvironmentInjector);

  return class {
    private ref?: ComponentRef<GridComponent>;

    init(params: { node?: unknown; data?: unknown }): void {
      const isRowLoading = params.node && !params.data;
      if (!isRowLoading) {
        this.ref = createComponent(type, { environmentInjector, elementInjector });
        this.ref.instance.agInit(params as never);
        application.attachView(this.ref.hostView);
        // the grid measures its cells at once
        this.ref.changeDetectorRef.detectChanges();
      }
    }

    getGui(): HTMLElement {
      return this.ref?.location.nativeElement ?? document.createElement('span');
    }

    /** Has the grid build the cell anew when its row arrives. */
    refresh(): boolean {
      return false;
    }

    destroy(): void {
      this.ref?.destroy();
    }
  };
}
