export type ConfigTree = { [key: string]: unknown };

const isTree = (value: unknown): value is ConfigTree =>
  typeof value === "object" && value !== null && !Array.isArray(value);

const kindOf = (value: unknown) => (Array.isArray(value) ? "list" : typeof value);

/** What of a layer from outside fits the known values. One of another kind would break whoever reads it. */
export const fittingPart = (layer: ConfigTree, known: ConfigTree): ConfigTree =>
  Object.fromEntries(
    Object.entries(layer).flatMap(([key, value]) => {
      const held = known[key] ?? undefined;
      if (held !== undefined && (value === null || kindOf(value) !== kindOf(held))) return [];
      return [[key, isTree(value) && isTree(held) ? fittingPart(value, held) : value]];
    }),
  );

function merge(base: ConfigTree, layer: ConfigTree): ConfigTree {
  const result = { ...base };
  for (const [key, value] of Object.entries(layer)) {
    const before = result[key];
    result[key] = isTree(value) ? merge(isTree(before) ? before : {}, value) : value;
  }
  return result;
}

/** One tree of all layers. A later layer wins, key by key; a list replaces the earlier one whole. */
export function mergeConfig(layers: readonly (ConfigTree | null | undefined | false)[] = []): ConfigTree {
  return layers.reduce<ConfigTree>((result, layer) => (layer ? merge(result, layer) : result), {});
}
