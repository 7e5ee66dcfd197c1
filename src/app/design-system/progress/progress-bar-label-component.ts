/*
 * Holds the content and look of one label without drawing it in place. All of it sits in a
 * template that `body` exposes, and the bar renders that template above or below itself. The
 * position is turned into side names that double as CSS classes; the styles derive the alignment,
 * the end with the connector and the squared corner of the bubble from them.
 */
import { Component, computed, input, TemplateRef, viewChild } from '@angular/core';
import { CORNER_GROUPS, type ScreenCorner } from './screen-corner';

/**
 * One text colour serves the whole label, as the bubble and the connector paint themselves with
 * `currentColor`. White text is therefore set on an element inside the bubble; on the bubble
 * itself it would turn the background white too.
 */
const COLORS = {
  blue: 'text-secondary-600',
  green: 'text-success-700',
  grey: 'text-grey-400',
};

/** A label of an `app-progress-bar-component`, which draws it at its position. */
@Component({
  selector: 'app-progress-bar-label-component',
  template: `
    <ng-template #body>
      <div class="label" [class]="look()" [class.linked]="linked()">
        <div [class]="filled() ? 'bubble' : 'plain'">
          <div [class.text-white]="filled()"><ng-content /></div>
        </div>
      </div>
    </ng-template>
  `,
  styles: `
    .label {
      display: flex;
      flex-direction: column-reverse;
      align-items: center;
      min-width: 0;
      margin-inline: auto;
      text-align: center;
    }
    .top {
      flex-direction: column;
    }
    .left {
      align-items: flex-start;
      margin-left: 0;
      text-align: left;
    }
    .right {
      align-items: flex-end;
      margin-right: 0;
      text-align: right;
    }
    /* The gap to the bar, which the connector crosses. */
    .label::after {
      content: '';
      width: 2px;
      height: 0.625rem;
    }
    .linked::after,
    .bubble {
      background: currentColor;
    }
    .plain {
      padding-block: 0.125rem;
    }
    .bubble {
      max-width: 100%;
      padding: 0.5rem 14px;
      border-radius: var(--radius-md);
    }
    .linked.top.left .bubble {
      border-bottom-left-radius: 0;
    }
    .linked.top.right .bubble {
      border-bottom-right-radius: 0;
    }
    .linked.bottom.left .bubble {
      border-top-left-radius: 0;
    }
    .linked.bottom.right .bubble {
      border-top-right-radius: 0;
    }
  `,
})
export class ProgressBarLabelComponent {
  /**
   * Also decides whether the label shows at all, since the bar looks its labels up by corner.
   */
  readonly position = input<ScreenCorner>();
  readonly color = input<keyof typeof COLORS>('grey');
  /** In a bubble of its colour. */
  readonly filled = input(true);
  /** Joined to the bar by a short line. */
  readonly linked = input(true);
  /**
   * Undefined until the view of this component exists; the outlet in the bar renders nothing for
   * it until then.
   */
  readonly body = viewChild<TemplateRef<unknown>>('body');

  /**
   * The colour class, then each side whose group has the position: a grey TOP_LEFT gives
   * `text-grey-400`, `top` and `left`. TOP_CENTER gives only `top` and keeps the centred base
   * style. Renaming a group means renaming its class in the styles.
   */
  protected readonly look = computed(() => [
    COLORS[this.color()],
    ...Object.entries(CORNER_GROUPS)
      .filter(([, corners]) => corners.some((corner) => corner === this.position()))
      .map(([side]) => side),
  ]);
}
