/*
 * Shows a beginner the materials, name and approximate value of a recipe, with a button that asks
 * the parent to lay it out. It changes nothing itself; the work is done by onLoad.
 */
import type { ReactElement } from 'react';
import type { Recipe } from '../../../../core/rules/database/records.ts';
import { getLocale } from '../../../../i18n/locale.ts';
import { translate } from '../../../../i18n/translate.ts';
import { formatGold } from '../../../kit/numbers.ts';
import { PixelButton } from '../../../kit/PixelButton.tsx';
import { unitsOf } from '../../parts/texts.ts';

/** The master left a way to the first sword. */
export function MastersFirstBlade({ recipe, onLoad }: { recipe: Recipe; onLoad: () => void }): ReactElement {
  // Decides both brackets and separators: English and German get round ASCII brackets and commas,
  // other locales full-width brackets and a middle dot.
  const isWestern = getLocale() === 'en' || getLocale() === 'de';
  const materials = recipe.Materials.map(({ MaterialName, Quantity }, index) => {
    // The first material is named as the main one. This must agree with loadMaterialPreset, which
    // gives the role by the same position.
    const role = translate(index === 0 ? 'メイン' : 'サブ');
    const units = unitsOf(MaterialName, Quantity);
    return isWestern ? `${units} (${role})` : `${units}（${role}）`;
  });
  return (
    <div className="combo-master">
      <p>
        {translate(
          '最初の一振りは、師が遺した手順で打てる：{materials} →「{sword}」（真価 {value} 前後）。載せるだけでは素材は減らない。',
          {
            materials: materials.join(isWestern ? ', ' : '・'),
            sword: recipe.SwordName,
            value: formatGold(recipe.BasePrice),
          },
        )}
      </p>
      <PixelButton variant="gold" coach="forge-recipe" onClick={onLoad}>
        師の手順を卓に載せる
      </PixelButton>
    </div>
  );
}
