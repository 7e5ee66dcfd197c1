/** An action that a page offers as a link. */
export interface ActionLink {
  label: string;
  icon?: string;
  /** `navigationUrl` is an outside address; otherwise a feature code whose page the screen knows. */
  redirect: boolean;
  navigationUrl: string;
  navigationUrlTarget?: string;
}

export interface ActionLinks {
  title: string;
  links: ActionLink[];
}
