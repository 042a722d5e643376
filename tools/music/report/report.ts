export async function writeReport(_names: string[], _jobs?: number): Promise<void> {}
