/** Another offset lets a second copy of everything run beside the first. */
export const offset = Number(process.env.CORVEL_PORT_OFFSET ?? 0);

export const ports = {
  app: 5173 + offset,
  home: 3001 + offset,
  /** The built app, as the journeys and the speed figures see it. */
  preview: 4173 + offset,
  benchPages: 4174 + offset,
};

/** Builds and caches of runs that go on side by side don't mix. */
export const cacheFolder = (name: string) => `.cache/${name}-${offset}`;
