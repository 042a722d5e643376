/*
 * Lays the interface controls out on one page, fed with sample swords and a game of its own.
 * Gallery stacks the sections, and each section keeps its own choices in local state, so a click
 * in one does not redraw the others. The constant lists at the top are walked by the sections to
 * draw a control once per variant, meter or rarity. RARITIES and SAMPLE_SWORDS are matched by
 * position, so their order has to agree. The game is handed to the resource display alone.
 */
import { type ReactElement, type ReactNode, useState } from 'react';
import { startGame } from '../../core/session/start-game.ts';
import type { Sword } from '../../core/workshop/swords/sword.ts';
import { LanguageSelector } from '../../i18n/LanguageSelector.tsx';
import { RawText } from '../../i18n/raw-text.ts';
import { useLocale } from '../../i18n/use-locale.ts';
import { CHARACTER_PORTRAITS, TAB_ICONS } from '../assets/index.ts';
import { SMITH_SPRITES } from '../assets/people.ts';
import { SPRITES } from '../assets/places.ts';
import { GlobalInputNavigator } from '../input/GlobalInputNavigator.tsx';
import { ChipFilter } from '../kit/ChipFilter.tsx';
import { ChoiceList } from '../kit/ChoiceList.tsx';
import { Dialog } from '../kit/Dialog.tsx';
import { EmptyHint } from '../kit/EmptyHint.tsx';
import { ItemSlot } from '../kit/ItemSlot.tsx';
import { materialIcon } from '../kit/material-icon.tsx';
import { Panel, type PanelVariant } from '../kit/Panel.tsx';
import { type ButtonVariant, PixelButton } from '../kit/PixelButton.tsx';
import { PixelImage } from '../kit/PixelImage.tsx';
import { RarityBadge } from '../kit/RarityBadge.tsx';
import { rarityKanji } from '../kit/rarity.ts';
import { type MeterKind, StatMeter } from '../kit/StatMeter.tsx';
import { Stepper } from '../kit/Stepper.tsx';
import { Tabs } from '../kit/Tabs.tsx';
import { TooltipLayer } from '../kit/TooltipLayer.tsx';
import { BlinkingPortrait } from '../sprites/BlinkingPortrait.tsx';
import { PixelLoop } from '../sprites/PixelLoop.tsx';
import { SmithSprite } from '../sprites/SmithSprite.tsx';
import { AppraisedStats } from '../swords/AppraisedStats.tsx';
import type { RarityKey } from '../swords/rarity.ts';
import { SwordPicture } from '../swords/SwordPicture.tsx';
import { SwordRow } from '../swords/SwordRow.tsx';
import { swordArt } from '../swords/sword-art.ts';
import { OverlayWindow } from '../window/OverlayWindow.tsx';
import { ResourceHud } from '../window/ResourceHud.tsx';
import { SAMPLE_SWORDS } from './sample-swords.ts';
import '../kit/language-selector.css';
import './gallery.css';
import { MarkedText } from '../kit/MarkedText.tsx';

/**
 * Buttons walks this list four times, once per size and once disabled, so a row added here shows
 * up as four more buttons. The variant is also the React key and must not occur twice.
 */
const VARIANTS: readonly [ButtonVariant, string][] = [
  ['primary', '炉に火を入れる'],
  ['gold', '続きから'],
  ['wood', '店を閉める'],
  ['ghost', 'やめる'],
  ['danger', '上書きして始める'],
  ['magic', '鑑定する'],
  ['success', 'この値で売る'],
];
/**
 * Each Surface draws the whole list, so every meter can be compared on wood, parchment and arcane
 * ground. Two values test the ends: infamy at 130 goes past a hundred, and heat stands at 0.
 */
const METERS: readonly [MeterKind, string, number][] = [
  ['hp', '耐久度', 63],
  ['quality', '品質', 86],
  ['erosion', '浸食度（代償）', 28],
  ['trust', '信頼度', 45],
  ['fame', '名声', 72],
  ['infamy', '悪名', 130],
  ['mana', '器（適合率）', 91],
  ['heat', '維持費', 0],
];
/**
 * Slots takes the sword picture for a rarity from the same position in SAMPLE_SWORDS, so this
 * order must follow the samples there, and there must be at least as many samples as rarities. The
 * material slots borrow their rarities from here by position as well.
 */
const RARITIES: readonly RarityKey[] = ['common', 'rare', 'epic', 'legendary', 'cursed'];

/**
 * Made once, when the module loads, and kept outside the component: made inside, each render would
 * start another game. The fixed seed gives the page the same world on every load.
 */
const game = startGame({ worldSeed: 7 });

/** Every control in every state, for those who work on them. Not a part of the game. */
export function Gallery(): ReactElement {
  // The result is dropped; the call is there to tie this component to the locale, which
  // LanguageSelector below can change. As a hook it has to run on every render, before the return.
  useLocale();
  return (
    <>
      <GlobalInputNavigator />
      <TooltipLayer />
      <ResourceHud
        game={game}
        aside={
          <PixelButton variant="wood" size="sm">
            ？ 手引き
          </PixelButton>
        }
      />
      <main className="gallery">
        <LanguageSelector />
        <Buttons />
        <Surface variant="wood" />
        <Surface variant="parch" />
        <Surface variant="arcane" />
        <Slots />
        <Fields />
        <Swords />
        <Sprites />
        <Windows />
      </main>
    </>
  );
}

/**
 * Shows the button variants by size, then disabled with a title that gives the reason, then with
 * icons. The handlers of the sized buttons do nothing, so pressing them is harmless to the page's
 * state. The last button has an icon and no text, so its aria-label is the only name a screen
 * reader can find.
 */
function Buttons(): ReactElement {
  return (
    <Panel title="工房" className="gallery__wide">
      {(['sm', 'md', 'lg'] as const).map((size) => (
        <div key={size} className="gallery__line">
          {VARIANTS.map(([variant, label]) => (
            <PixelButton key={variant} variant={variant} size={size} onClick={() => {}}>
              {label}
            </PixelButton>
          ))}
        </div>
      ))}
      <div className="gallery__line">
        {VARIANTS.map(([variant, label]) => (
          <PixelButton key={variant} variant={variant} disabled title="資金不足で支払えない">
            {label}
          </PixelButton>
        ))}
      </div>
      <div className="gallery__line">
        <PixelButton className="is-wanted" icon={<PixelImage src={TAB_ICONS.forge} size={16} />}>
          炉に火を入れる
        </PixelButton>
        <PixelButton
          variant="wood"
          icon={<PixelImage src={TAB_ICONS.quests} size={16} />}
          aria-label="閉じる"
        />
      </div>
    </Panel>
  );
}

/**
 * One panel with text, tones, meters, tags and a progress bar, drawn once for each variant that
 * Gallery passes. The inset panel takes the same variant as the one around it, which shows how the
 * two grounds sit together. The glow belongs to the arcane variant; the others ask for none.
 */
function Surface({ variant }: { variant: PanelVariant }): ReactElement {
  return (
    <Panel variant={variant} title="品質" glow={variant === 'arcane' ? 'arcane' : 'none'}>
      <p>
        剣の出来。高いほど強く、高く売れる。 <b>28,000 G</b> <em>伝説</em>
      </p>
      <p className="soft">魔剣が持ち主へ及ぼす影響の度合い。</p>
      <p className="gallery__tones">
        {['good', 'warn', 'bad', 'info', 'magic'].map((tone) => (
          <span key={tone} className={tone}>
            信頼度
          </span>
        ))}
      </p>
      {METERS.map(([kind, label, value]) => (
        <StatMeter key={kind} kind={kind} label={label} value={value} />
      ))}
      <Panel variant={variant} inset>
        <span className="tag tag--good">傑作</span> <span className="tag tag--warn">期限</span>{' '}
        <span className="tag tag--bad">危険</span> <span className="chip is-active">すべて</span>
        <hr className="rule" />
        <div className="progress">
          <i style={{ width: '62%' }} />
        </div>
      </Panel>
    </Panel>
  );
}

/**
 * Shows item slots by rarity and then by state: locked, unappraised, empty, and with no properties
 * at all. In the second line the counts are the position times three, 0, 3, 6, 9 and 12, so a
 * count of zero is among them. The small slots after them call materialIcon without a name.
 */
function Slots(): ReactElement {
  // The rarity itself is the selection, so exactly one of the five large slots is marked at a
  // time. The locked, unappraised and empty ones take no part in it.
  const [chosen, setChosen] = useState<RarityKey>('rare');
  // Shared by the rarity slots and the locked slot, so both get their picture from a sword in the
  // same way.
  const art = (sword: Sword) => <SwordPicture art={swordArt(sword)} />;
  return (
    <Panel title="手元の魔剣" className="gallery__wide">
      <div className="gallery__line gallery__slots">
        {RARITIES.map((rarity, index) => (
          <ItemSlot
            key={rarity}
            rarity={rarity}
            size="lg"
            selected={rarity === chosen}
            onClick={() => setChosen(rarity)}
            glyph={art(SAMPLE_SWORDS[index]!)}
            label={rarityKanji(rarity)}
          />
        ))}
        <ItemSlot size="lg" locked glyph={art(SAMPLE_SWORDS[0]!)} />
        <ItemSlot size="lg" unappraised />
        <ItemSlot size="lg" empty />
        <ItemSlot size="lg" />
      </div>
      <div className="gallery__line">
        {[1, 10, 22, 37, 999].map((id, index) => (
          <ItemSlot
            key={id}
            rarity={RARITIES[index]}
            count={index * 3}
            glyph={materialIcon(id, 'ミスリル')}
          />
        ))}
        {[1, 10, 22, 37].map((id, index) => (
          <ItemSlot key={id} size="sm" rarity={RARITIES[index]} glyph={materialIcon(id)} />
        ))}
        {RARITIES.map((rarity) => (
          <RarityBadge key={rarity} rarity={rarity} />
        ))}
      </div>
    </Panel>
  );
}

/**
 * The ids stay literal types through "as const", and Fields derives the type of its order state
 * from them, so a new entry needs no second declaration. One entry is disabled to show that state
 * in both controls that use the list.
 */
const ORDERS = [
  { id: 'newest', label: '新しい順' },
  { id: 'erosion', label: '浸食の深い順' },
  { id: 'life', label: '余命の短い順' },
  { id: 'name', label: '名前順', disabled: true },
] as const;

/**
 * Form controls side by side. Tabs, the two order pickers and the stepper are controlled from the
 * state here; the text field, the slider, the checkbox and the details block keep their own value
 * in the browser, and nothing reads it.
 */
function Fields(): ReactElement {
  const [tab, setTab] = useState<'stock' | 'running' | 'market'>('stock');
  // ChoiceList and ChipFilter share this one value, so a choice in either moves the mark in the
  // other.
  const [order, setOrder] = useState<(typeof ORDERS)[number]['id']>('newest');
  // Starts at 3 with a maximum of 5, so two steps up reach the upper limit.
  const [count, setCount] = useState(3);
  return (
    <Panel title="工房の帳簿">
      <div className="gallery__stack">
        <Tabs
          tabs={[
            { id: 'stock', label: '在庫' },
            { id: 'running', label: '入荷待ち' },
            { id: 'market', label: '市場で発注' },
          ]}
          active={tab}
          onChange={setTab}
        />
        <input className="px-input" aria-label="剣の名" placeholder="剣の名" />
        <ChoiceList label="並べ替え" options={ORDERS} value={order} onChange={setOrder} />
        <ChipFilter label="並べ替え" options={ORDERS} value={order} onChange={setOrder} />
        <input className="px-range" type="range" aria-label="数量" min={0} max={10} defaultValue={4} />
        <Stepper label="数量" value={count} max={5} onChange={setCount} />
        <label className="check">
          <input type="checkbox" defaultChecked /> 演出を減らす（揺れ・点滅・剣の誕生を短縮）
        </label>
        <details>
          <summary>剣の性能と来歴</summary>
          <PixelButton variant="wood" size="sm">
            売る
          </PixelButton>
        </details>
        <EmptyHint>まだ確かな噂はない。店を開けると、この半月の先頭客が分かる。</EmptyHint>
      </div>
    </Panel>
  );
}

/**
 * A list and a detail panel joined by one index: a click on a row sets it, and AppraisedStats then
 * shows that sword. Rows 0, 2 and 4 are given saleFacts and the others are not, so both forms of a
 * row can be seen in one list.
 */
function Swords(): ReactElement {
  // A position in SAMPLE_SWORDS and not a SwordID, which starts at 1. It is set from the map over
  // that same array, which is why the lookup below can assert that a sword is there.
  const [chosen, setChosen] = useState(0);
  return (
    <>
      <Panel title="売る魔剣を選ぶ" className="gallery__list scrolls">
        <div className="rows">
          {SAMPLE_SWORDS.map((sword, index) => (
            <SwordRow
              key={sword.SwordID}
              sword={sword}
              saleFacts={index % 2 === 0}
              price={sword.BasePrice}
              selected={index === chosen}
              onClick={() => setChosen(index)}
            />
          ))}
        </div>
      </Panel>
      <Panel variant="parch" title="性能と来歴">
        <AppraisedStats sword={SAMPLE_SWORDS[chosen]!} />
      </Panel>
    </>
  );
}

/**
 * Moving pictures, scaled by whole numbers so that the pixels stay even: the smith's grid of 48 by
 * 88 is shown at 96 by 176, twice its size. Keep to whole multiples when changing a size here.
 */
function Sprites(): ReactElement {
  // The assertion needs this key to exist in CHARACTER_PORTRAITS. Without it, reading the normal
  // face below would throw while rendering.
  const faces = CHARACTER_PORTRAITS.lumiel!;
  return (
    <Panel variant="arcane" title="工房">
      <div className="gallery__line">
        <ItemSlot size="lg" glyph={<BlinkingPortrait src={faces.normal} blink={faces.blink} size={64} />} />
        <SmithSprite
          src={SMITH_SPRITES.forge}
          title="鍛冶師"
          animation="forge"
          gridWidth={48}
          gridHeight={88}
          style={{ width: 96, height: 176 }}
        />
        <PixelLoop animation={SPRITES.fx.runes} style={{ width: 128, height: 128 }} />
        <PixelLoop animation={SPRITES.fx.forgeFire} style={{ width: 72, height: 72 }} />
      </div>
    </Panel>
  );
}

/**
 * Opens a plain window, a window with tabs and footer, and a dialog. The window is mounted only
 * while open is set, whereas the dialog stays mounted and is told by a flag whether to show. Both
 * answers in the dialog merely close it, so nothing is overwritten.
 */
function Windows(): ReactElement {
  const [open, setOpen] = useState<'window' | 'tabs' | null>(null);
  // Kept apart from open, so the footer button can raise the dialog while the window behind it
  // stays.
  const [isAsking, setAsking] = useState(false);
  // Lives here and not in the window, so the chosen tab survives closing. It sets the length of
  // the plain window's text too: after choosing "running", that one also opens with three
  // paragraphs.
  const [tab, setTab] = useState<'stock' | 'running'>('stock');
  // Forty paragraphs against three, to compare a long body with a short one. The numbers run from
  // 1 and serve as React keys.
  const lines = Array.from({ length: tab === 'stock' ? 40 : 3 }, (_, line) => line + 1);
  const body: ReactNode = lines.map((line) => (
    <p key={line}>
      <RawText text={`${line}. `} />
      剣の出来。高いほど強く、高く売れる。ただ、持ち主の器を大きく上回る剣は、持ち主を呑みやすい。
    </p>
  ));
  return (
    <Panel title="閉じる">
      <div className="gallery__line">
        <PixelButton onClick={() => setOpen('window')}>来店予告</PixelButton>
        <PixelButton onClick={() => setOpen('tabs')}>素材図鑑</PixelButton>
        <PixelButton variant="danger" onClick={() => setAsking(true)}>
          最初から
        </PixelButton>
      </div>
      {open && (
        <OverlayWindow
          title={open === 'window' ? '来店予告' : '素材棚'}
          subtitle="次の客を読み、いま何を打つか決める"
          help="inventory"
          wide={open === 'tabs'}
          onClose={() => setOpen(null)}
          tabs={
            open === 'tabs' && (
              <Tabs
                tabs={[
                  { id: 'stock', label: '在庫' },
                  { id: 'running', label: '入荷待ち' },
                ]}
                active={tab}
                onChange={setTab}
              />
            )
          }
          footer={
            open === 'tabs' && (
              <PixelButton variant="danger" onClick={() => setAsking(true)}>
                最初から
              </PixelButton>
            )
          }
        >
          {body}
        </OverlayWindow>
      )}
      <Dialog
        open={isAsking}
        title="どのスロットを上書きして始める？"
        speaker="鍛冶師"
        onClose={() => setAsking(false)}
        actions={
          <>
            <PixelButton act="leave" onClick={() => setAsking(false)}>
              やめる
            </PixelButton>
            <PixelButton variant="danger" onClick={() => setAsking(false)}>
              上書きして始める
            </PixelButton>
          </>
        }
      >
        <p>
          <MarkedText text="セーブスロットに空きがない。選んだスロットの記録は**上書きされて消える**（直前の1世代だけバックアップが残る）。" />
        </p>
      </Dialog>
    </Panel>
  );
}
