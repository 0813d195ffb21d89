/** A part of the phone's page: what one service shows outside of the app. */
export interface Section {
  /** The name under which the service has joined the phone's pages. */
  service: string;
  title: string;
  /** The phones that have it; without one all of them. */
  system?: "android" | "ios";
  /** What stands below the title from the start. */
  markup?: string;
  /** Rules for what is in the section. They hold nowhere else. */
  style?: string;
  /**
   * The body of a function that runs once. It gets `{ root, make, draw, act, follow }`:
   * - `root`: the element of the section
   * - `make(name, fields, ...children)`: a new element
   * - `draw(element, ...children)`: replaces what is in an element, and keeps the focus
   * - `act(wish)`: does something with the service, and answers what that says
   * - `follow((part) => ...)`: hears what the service holds, at once and after each change
   */
  script: string;
}
