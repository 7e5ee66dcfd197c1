import type { NavController } from '@ionic/angular/nav-controller';

/** Where the navigation under way leads: over the current page, back to one below it, or to a new first page. */
export const pendingDirection = (navigation: NavController): 'forward' | 'back' | 'root' => {
  const { direction, animation, animationBuilder } = navigation.consumeTransition();
  // The kit tells it only once, and needs it again for the transition itself.
  navigation.setDirection(direction, animation !== undefined, animation, animationBuilder);
  return direction;
};
