/** Runs something once all movement that goes on now has ended. Returns a function that cancels it. */
export function afterMovement(run: () => void): () => void {
  let isWanted = true;
  const animations = document.getAnimations?.() ?? [];
  // A spinner never ends.
  const ending = animations.filter(({ effect }) => Number.isFinite(effect?.getComputedTiming().endTime));
  void Promise.allSettled(ending.map(({ finished }) => finished)).then(() => {
    if (isWanted) run();
  });
  return () => {
    isWanted = false;
  };
}
