const tables = import.meta.glob<Record<string, string>>(["../*/it-it.ts", "../*/*/it-it.ts", "!./*"], {
  eager: true,
  import: "default",
});

/** Italian. Each folder holds the translations of the texts that it declares; here they become one file. */
export default Object.assign({}, ...Object.values(tables)) as Record<string, string>;
