/**
 * How loud a sound reaches the player, by what it means: LUFS of its loudest 400 ms. The music stands at -19.
 * What is softer than this as it was recorded stays so.
 */
const LOUDNESS: Record<number, string> = {
  // The bench under the fingers.
  [-30]: `
    se_price_tune se_ui_back se_ui_click se_ui_click_primary se_ui_disabled se_ui_tab`,
  // Windows and pages. The game plays the hover at a third of this.
  [-26]: `
    se_ledger_open se_story_page se_ui_hover se_ui_overlay_close se_ui_overlay_open`,
  // Notices, and what lies on the bench.
  [-22]: `
    se_combo_add se_combo_remove se_forge_cancel se_toast_bad se_toast_good se_toast_info se_toast_magic
    stinger_day_close_loss`,
  [-20]: `
    se_day_sweep se_eye_levelup se_faction_power_up se_gallery_place se_quest_equip se_skill_unlock`,
  // Trade: the door, the coins, the day.
  [-18]: `
    se_coin_gain se_coin_single se_coin_upkeep se_combo_match se_combo_variation se_customer_enter se_day_close
    se_day_open se_deal_decline se_deal_seal se_forge_quench se_material_buy se_quest_fail se_quest_send se_quest_win
    se_story_choice_decide se_war_order_arrive
    stinger_appraisal_reveal_common stinger_day_close_profit stinger_day_new stinger_recipe_discovered`,
  [-16]: `
    stinger_appraisal_reveal_rare stinger_faction_assassins stinger_faction_church stinger_faction_down
    stinger_faction_dragoon stinger_faction_frontier stinger_faction_guild stinger_faction_kingdom
    stinger_faction_knights stinger_faction_mages stinger_faction_merchants stinger_faction_mercs
    stinger_faction_thieves stinger_faction_up stinger_forge_done stinger_skill_awaken`,
  // The forge, and fate.
  [-14]: `
    se_appraise_charge se_appraise_rarity_up se_appraise_reveal se_chapter_decide se_ending_seal se_forge_complete
    se_forge_hammer se_forge_stoke se_forge_upgrade se_magic_stone_use se_story_ember_out
    se_story_iron_pulse
    stinger_bankrupt_warn stinger_berserk stinger_forge_fine stinger_memorial stinger_sword_returned
    stinger_war_declared stinger_war_resolved`,
  // Once in a few years.
  [-12]: `
    stinger_appraisal_reveal_legend stinger_forge_masterwork stinger_hero stinger_legend_born`,
};

export const WANTED_LOUDNESS: ReadonlyMap<string, number> = new Map(
  Object.entries(LOUDNESS).flatMap(([lufs, cues]) =>
    cues
      .trim()
      .split(/\s+/)
      .map((cue) => [cue, Number(lufs)] as const),
  ),
);

/** The volume at which the game plays a cue whose loudest 400 ms were measured. */
export function volumeFor(name: string, loudest: number): number {
  const volume = 10 ** ((WANTED_LOUDNESS.get(name)! - loudest) / 20);
  return Math.min(1, Math.round(volume * 1000) / 1000);
}
