import { type Measure, resultOf } from "./figure.ts";

type Costs = Record<"reading" | "writing", { own: number; library: number }>;

export const measureProtocol: Measure = async (browser) => {
  const { reading, writing } = await resultOf<Costs>(browser, "protocol");
  const figure = (name: string, { own, library }: Costs["reading"]) => ({
    name: `${name} the hub's commonest messages, against the library's own classes`,
    value: own,
    baseline: library,
    unit: "µs",
    limit: { ratio: 1.2 },
  });
  return [figure("Decoding", reading), figure("Encoding", writing)];
};
