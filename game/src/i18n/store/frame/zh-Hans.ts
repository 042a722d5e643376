export const texts: Record<string, string> = {
  '携行せず保管': '存放中，未携带',
  'collection.legends': '传说',
};
