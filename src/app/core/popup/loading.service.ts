import { Injectable } from '@angular/core';

/** The one loading overlay. */
@Injectable({ providedIn: 'root' })
export class LoadingService {
  private readonly waits = new Set<{ text: string }>();
  private changing = false;

  get visible(): boolean {
    return this.changing || this.waits.size > 0;
  }

  get text(): string {
    return [...this.waits].at(-1)?.text ?? '';
  }

  get changingScreen(): boolean {
    return this.changing;
  }

  /** A change of screen keeps the overlay up, whatever ends meanwhile. What the last screen still waits for does not cover the next. */
  set changingScreen(changing: boolean) {
    this.changing = changing;
    if (!changing) this.waits.clear();
  }

  /** Keeps the overlay up until the returned function is called, or for `atMost` milliseconds, when given. */
  show(text = '', atMost?: number): () => void {
    const wait = { text };
    const hide = () => {
      clearTimeout(timer);
      this.waits.delete(wait);
    };
    const timer = atMost && setTimeout(hide, atMost);
    this.waits.add(wait);
    return hide;
  }
}
