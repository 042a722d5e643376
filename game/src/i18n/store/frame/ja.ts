/** Japanese texts are shown as they are written, except these. */
export const texts: Record<string, string> = {
  'language.label': '言語',
  // Badges that need another word than the thing itself in other languages.
  '極域（札）': '極域',
  '英雄（札）': '英雄',
  'collection.legends': '伝説',
  // Customers are acquaintances too, but nobody on this list.
  'まだ誰とも面識がない': 'まだ面識のある冒険者がいない',
  'まだ誰とも面識がない — 名指しで頼める相手はいない。ギルドの板へ貼るか、店に来た相手に直に頼むこと。': 'まだ面識のある冒険者がいない — 名指しで頼める相手はいない。ギルドの板へ貼るか、店に来た相手に直に頼むこと。',
  'まだ誰とも面識がなく、冒険者ギルドとも縁がない — いまは、店に来た相手に直に頼むこと': 'まだ面識のある冒険者がおらず、冒険者ギルドとも縁がない — いまは、店に来た相手に直に頼むこと',
  'まだ誰とも面識がなく、冒険者ギルドとも縁がない — いまは、店に来た相手に直に頼むこと。': 'まだ面識のある冒険者がおらず、冒険者ギルドとも縁がない — いまは、店に来た相手に直に頼むこと。',
};
