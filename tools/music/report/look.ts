export async function lookAt(_name: string): Promise<void> {}
