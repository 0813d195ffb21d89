/** The splash screen is part of the page itself, so that it shows before any code has loaded. */
export function hideSplash(): void {
  document.getElementById("splash")?.remove();
}
