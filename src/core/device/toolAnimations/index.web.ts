/** The browser keeps its own copies of what it loads. */
export const cacheToolAnimation = async (_toolId: string, address: string): Promise<string> => address;
