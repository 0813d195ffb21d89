import type { Page } from "playwright-core";

/** Lets the browser tell scripts what it tells a screen reader: `computedRole` and `computedName`. */
export const TELLS_NAMES = "--enable-blink-features=ComputedAccessibilityInfo";

declare global {
  interface Element {
    readonly computedRole: string;
    readonly computedName: string;
  }
}

/** Runs in the page, and so brings all that it needs. */
async function judgePage(): Promise<string[]> {
  const faults = new Set<string>();
  const report = (fault: string, element: Element) => {
    const html = element.outerHTML.replaceAll(/ (class|style|tabindex|type|dir)="[^"]*"/g, "");
    faults.add(`${fault}: ${html.slice(0, 200)}`);
  };

  const isMoving = (animation: Animation) =>
    animation.playState === "running" &&
    animation.effect?.getComputedTiming().endTime !== Number.POSITIVE_INFINITY;
  while (document.getAnimations().some(isMoving)) await new Promise(requestAnimationFrame);

  const isHidden = (element: Element | null) => !element || element.closest("[aria-hidden=true]") !== null;
  const reachable = [...document.body.querySelectorAll<HTMLElement>("*")].filter(
    (element) => element.checkVisibility({ visibilityProperty: true }) && !element.closest("[inert]"),
  );
  for (const element of reachable) {
    if (element.tabIndex >= 0 && isHidden(element)) report("hidden, but takes the focus", element);
  }
  const read = reachable.filter((element) => !isHidden(element));

  const readTextsOf = (element: Element) => {
    const texts: string[] = [];
    const walker = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
    while (walker.nextNode()) {
      const { parentElement, textContent } = walker.currentNode;
      if (textContent?.trim() && !isHidden(parentElement)) texts.push(textContent);
    }
    return texts;
  };
  const toWords = (text: string) =>
    (text.toLowerCase().match(/[\p{L}\p{N}]+/gu) ?? []).map((word) => word.replace(/^0+(?=\d)/, ""));
  /** In their order; what is shown may be short for what is read. */
  const holdsWords = (text: string, parts: string) => {
    const words = toWords(text);
    return toWords(parts).every((part) => {
      const place = words.findIndex((word) => word.startsWith(part));
      return place >= 0 && words.splice(0, place + 1);
    });
  };

  const CONTROLS =
    /^(button|link|tab|switch|checkbox|radio|option|menuitem|spinbutton|textbox|searchbox|combobox)$/;
  const NAMED = /^(slider|image|img|dialog|heading|listbox|progressbar|Iframe)$/;
  const NAMELESS = /^(generic|none|paragraph)$/;
  const FOCUSABLE = "button, a[href], input, textarea, select, [tabindex='0']";
  const PARENTS: Record<string, string> = { tab: "tablist", option: "listbox", listitem: "list" };
  // The browser takes its time for each answer, and plain boxes and texts have none of weight.
  const SPEAKING = `${FOCUSABLE}, [role], [aria-label], img:not([alt='']), svg, iframe, h1, h2, h3`;
  let level = 1;
  for (const element of read.filter((other) => other.matches(SPEAKING))) {
    const { computedRole: role, computedName: name, ariaLabel } = element;
    const isControl = CONTROLS.test(role);
    const texts = readTextsOf(element);
    if ((isControl || NAMED.test(role)) && !name.trim()) report(`${role} without a name`, element);
    if (ariaLabel && NAMELESS.test(role) && !holdsWords(texts.join(" "), ariaLabel))
      report("its name is never read", element);
    // Whoever speaks to the phone says what stands first; values may follow.
    const title = texts[0] ?? "";
    if (ariaLabel && isControl && !holdsWords(name, title))
      report(`called "${name}", but shows "${title}"`, element);
    if (element.ariaSelected && !/^(tab|option|row|gridcell)$/.test(role))
      report("can't be selected", element);
    // A reader takes what a control holds for one text.
    const inner = isControl && [...element.querySelectorAll(FOCUSABLE)].some((other) => !isHidden(other));
    if (inner) report("holds another control", element);
    const parent = element.parentElement?.closest("[role]:not([role=none])")?.getAttribute("role");
    if (PARENTS[role] && parent !== PARENTS[role]) report(`${role} outside a ${PARENTS[role]}`, element);
    if (role !== "heading") continue;
    const next = Number(element.ariaLevel ?? element.tagName.slice(1));
    if (next > level + 1) report(`heading of level ${next} after ${level}`, element);
    level = next;
  }
  const wholes = read.filter((element) => element.matches("[role=main], [role=dialog]")).length;
  if (wholes !== 1) faults.add(`${wholes} pages or dialogs at once`);

  type Colour = readonly [red: number, green: number, blue: number, alpha: number];
  const toColour = (css: string): Colour => {
    const [red = 0, green = 0, blue = 0, alpha = 1] = (css.match(/[\d.]+/g) ?? []).map(Number);
    return [red, green, blue, alpha];
  };
  const blend = ([red, green, blue, alpha]: Colour, back: Colour): Colour => {
    const mix = (front: number, behind: number) => Math.round(front * alpha + behind * (1 - alpha));
    return [mix(red, back[0]), mix(green, back[1]), mix(blue, back[2]), 1];
  };
  const luminance = ([red, green, blue]: Colour) => {
    const part = (value: number) =>
      value <= 10 ? value / 255 / 12.92 : ((value / 255 + 0.055) / 1.055) ** 2.4;
    return 0.2126 * part(red) + 0.7152 * part(green) + 0.0722 * part(blue);
  };
  const opacityOf = (element: Element | null): number =>
    element ? Number(getComputedStyle(element).opacity) * opacityOf(element.parentElement) : 1;
  const faded = (css: string, element: Element): Colour => {
    const [red, green, blue, alpha] = toColour(css);
    return [red, green, blue, alpha * opacityOf(element)];
  };
  /** What a text lies on, unless that is a picture. */
  const findBackground = ([front, ...others]: Element[]): Colour | undefined => {
    if (!front) return [255, 255, 255, 1];
    const { backgroundColor, backgroundImage } = getComputedStyle(front);
    if (backgroundImage !== "none" || front.matches("img, svg, svg *, video")) return;
    const colour = faded(backgroundColor, front);
    const back = colour[3] === 1 ? colour : findBackground(others);
    return back && blend(colour, back);
  };
  // Otherwise the browser leaves out what takes no touches.
  const sheet = new CSSStyleSheet();
  sheet.replaceSync("* { pointer-events: auto !important }");
  document.adoptedStyleSheets.push(sheet);
  for (const element of read) {
    const text = [...element.childNodes].find((node) => node instanceof Text && node.data.trim() !== "");
    if (!text || element.closest("[aria-disabled=true], :disabled, svg")) continue;
    const range = document.createRange();
    range.selectNode(text);
    const { left, top, width, height } = range.getBoundingClientRect();
    const layers = document.elementsFromPoint(left + width / 2, top + height / 2);
    const background = layers[0] === element && findBackground(layers);
    if (!background) continue;
    const { color, fontSize, fontWeight } = getComputedStyle(element);
    const [dark = 0, light = 0] = [blend(faded(color, element), background), background]
      .map(luminance)
      .toSorted((a, b) => a - b);
    const contrast = (light + 0.05) / (dark + 0.05);
    const pixels = Number.parseFloat(fontSize);
    const isLarge = pixels >= 24 || (pixels >= 18.66 && Number(fontWeight) >= 700);
    if (contrast < (isLarge ? 3 : 4.5)) report(`contrast of ${contrast.toFixed(2)}`, element);
  }
  document.adoptedStyleSheets.pop();
  return [...faults];
}

/** What keeps people from using the page, each with the element that has the fault. */
export const findFaults = (page: Page): Promise<string[]> => page.evaluate(judgePage);
