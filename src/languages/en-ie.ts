const tables = import.meta.glob<Record<string, string>>(["../*/en-ie.ts", "../*/*/en-ie.ts", "!./*"], {
  eager: true,
  import: "default",
});

/** What people in Ireland read otherwise than people in Britain. */
export default Object.assign({}, ...Object.values(tables)) as Record<string, string>;
