type Orientation = "any" | "landscape" | "portrait";

/** Browsers turn the screen only for an app that fills it; elsewhere the user turns the phone. */
export function lockOrientation(orientation: Orientation): void {
  const { orientation: screenOrientation } = screen as Screen & {
    orientation?: { lock?(orientation: Orientation): Promise<void> };
  };
  void screenOrientation?.lock?.(orientation).catch(() => undefined);
}
