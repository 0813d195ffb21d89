/** Runs the file that the address names after its "#". */
const files = import.meta.glob(["./*.{ts,tsx}", "!./open*.ts", "!./empty.tsx"]);
const [, run] = Object.entries(files).find(([file]) => file.startsWith(`./${location.hash.slice(1)}.`)) ?? [];
void run?.();
