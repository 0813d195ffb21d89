const load = async () => {
  const parts = await Promise.all([import("./write-settings"), import("./decorate-camera-nodes")]);
  return Object.assign({}, ...parts) as (typeof parts)[0] & (typeof parts)[1];
};
type Cameras = Awaited<ReturnType<typeof load>>;

/** What reads and writes the settings of cameras. Once a home with cameras was read, no press has to wait for it. */
export let cameras: Cameras | undefined;

export async function loadCameras(): Promise<Cameras> {
  cameras ??= await load();
  return cameras;
}
