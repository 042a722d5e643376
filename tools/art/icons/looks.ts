/*
 * Holds pictures for looks as text and turns each of them into a painter by way of glyph. A
 * drawing is twelve rows of twelve letters, which glyph centres on its default square of 16: it
 * then fills pixels 2 to 13 both ways, and the ink around it still has room. Rows made of dots
 * count as rows, so the empty ones above and below the void keep it in the middle. The indentation
 * is there for the reader alone, because glyph splits the text at white space. No picture is made
 * until its painter is called.
 */
import type { Painter } from '../painters.ts';
import { glyph } from './glyph.ts';

/** What stands for a look that has no picture of its own: one letter for each pixel. */
const LOOKS = {
  steel: `
    s..........s
    ss........sS
    .ss......sS.
    ..ss....sS..
    ...ss..sS...
    ....sssS....
    .....sS.....
    y...sSss...Y
    .y.sS..ss.Y.
    ..yS....sY..
    .oYy....YYo.
    oo..y..Y..oo`,
  flame: `
    .....r......
    .....rr.....
    ....rOr.....
    ...rrOrr.r..
    ..rrOOOrrr..
    .rrOOeOOrrr.
    .rOOeeeOOrr.
    rrOeeleeOOrR
    rrOeellleOrR
    .rOeelleeOR.
    .rrOeeeeORR.
    ..RrOOOORR..`,
  ice: `
    .....cc.....
    .c...cc...c.
    ..cc.cc.cc..
    ..cc.CC.cc..
    ....cCCc....
    ccccCwwCcccc
    ccccCwwCcccc
    ....cCCc....
    ..cc.CC.cc..
    ..cc.cc.cc..
    .c...cc...c.
    .....cc.....`,
  thunder: `
    ......yyyyy.
    .....ylyyY..
    ....ylyyY...
    ...ylyyY....
    ..ylyyYYYYY.
    ..yllllyyY..
    .....lyyY...
    ....lyyY....
    ....lyY.....
    ...lyY......
    ...lY.......
    ...Y........`,
  wind: `
    .wwwwwwwwww.
    wssssssssssS
    .SSwwwwwwSS.
    ..sssssssS..
    ...SSwwwww..
    ....ssssssS.
    .....SwwwwS.
    .....sssS...
    ....wwS.....
    ...ssS......
    ....wwS.....
    .....S......`,
  earth: `
    ............
    .....ww.....
    ....wwsS....
    ....wssS....
    ...xwsXSX...
    ..xxxsXXXX..
    ..xxxXXXzX..
    .xxxXxXXXzz.
    .xxXxxXXzXz.
    xxxxxXXXXzzz
    xxxXxXXzXzzz
    zzzzzzzzzzzz`,
  water: `
    .....c......
    .....cc.....
    ....cCC.....
    ....cCCC....
    ...cCCCt....
    ..cCCCCtt...
    ..cwCCCCtt..
    .cwwCCCCttt.
    .cwCCCCCttt.
    .cCCCCCttTT.
    ..CCCCttTT..
    ...ttttTT...`,
  holy: `
    ...l........
    ...l......l.
    ...l.....lyl
    ..lwl.....l.
    .lwwwl......
    llwwwwwll...
    .lwwwl......
    ..lwl.......
    ...l....l...
    ...l....l...
    ...l..llwll.
    ........l...`,
  dark: `
    ....vvvv....
    ..vvddddVP..
    .vddddddddP.
    .vddDdddddP.
    vddDDddddddP
    vdddddddddKP
    vddddddddKKP
    VddddDddddKP
    .PddddddKKP.
    .PddddddKKP.
    ..PPddddPP..
    ....PPPP....`,
  poison: `
    ...wwwwww...
    ..wwwwwwws..
    ..wwwwwwss..
    ..wkkwkkss..
    ..wkkwkkss..
    ..wwwkwwss..
    ...wwwwss...
    s..wkwkws..S
    ss..wwws..SS
    ..sss..SSS..
    ..SSSssss...
    SS........ss`,
  time: `
    .XXXXXXXXXX.
    ..zzzzzzzz..
    ..c......c..
    ..caaaaaac..
    ...caaaac...
    ....caac....
    ....c.ac....
    ...c.a..c...
    ..c..a...c..
    ..c.aaaa.c..
    ..zzzzzzzz..
    .XXXXXXXXXX.`,
  void: `
    ............
    ............
    ...DDDDDD...
    .DDKKKKKKDD.
    DKKkkkkkkKKD
    DKkkkkkkkkKD
    DKkkkkkkkkKD
    DKKkkkkkkKKD
    .SDKKKKKKDS.
    ...SSSSSS...
    ............
    ............`,
  stellar: `
    .....ll.....
    .....ll.....
    ....lyyl....
    ....lyyl....
    llllyyyyllll
    .lyyyyyyyyl.
    ..lyyyyyyY..
    ...yyyyyY...
    ..lyyyyyyY..
    ..lyyYYyyY..
    .lyYY..YYyY.
    .lY......YY.`,
  dragon: `
    .h........h.
    .hh......gG.
    ..hg.hhhgG..
    ..hggggggG..
    .hgylgglygG.
    .hgykhhkygG.
    .gggghggggG.
    ..ggghgggG..
    ...gkhgkG...
    ...gggggG...
    ....wggw....
    ....w..w....`,
  chaos: `
    ....vvvvv...
    ..vvuuuuvvv.
    .vuuV...Vvvv
    .vuV.....Vvv
    vuV..uuu..vv
    vuV.uvvvu.vV
    vuu.uVuvv.vV
    vvu..uu.vvV.
    vvuV....vvV.
    .vvuuVVvvV..
    ..vvvvvvV...
    ....VVV.....`,
  blood: `
    .....r......
    .....rr.....
    ....rrR.....
    ....rrRR....
    ...rrrRR....
    ..rrrrRRR...
    ..rprrrRRR..
    .rpprrrRRRB.
    .rprrrrRRRB.
    .rrrrrRRRBB.
    ..rrrRRRBB..
    ...RRRRBB...`,
  arcane: `
    ....uuuu....
    ..uu....uu..
    .u...uu...u.
    .u..u..u..u.
    u..u....u..u
    u..u.vv.u..u
    u..u.vv.u..u
    u..u....u..u
    .u.uuuuuu.u.
    .u...uu...u.
    ..uu.uu.uu..
    ....uuuu....`,
  jewel: `
    .....CC.....
    ....CcCt....
    ...CccCtt...
    ..CcccCttt..
    .CccwwwwttT.
    CcccwCCwtttT
    tCCCwCCwTTTT
    .tCCwwwwTTT.
    ..tCCCTTTT..
    ...tCCTTT...
    ....tCTT....
    .....TT.....`,
  wood: `
    ......h.....
    .....hgG....
    ..h..hgG....
    .hgG.hgG.h..
    .hggGgG.hgG.
    ..ggGgGhggG.
    .h..GgGggG..
    hggG.gGG....
    .gggGgG.hg..
    ...GGgGhggG.
    .....gGGGG..
    .....gG.....`,
  demon: `
    .l........l.
    .lY.rrrr.lY.
    .lYrrrrrrlY.
    ..rrrrrrrR..
    .rkkrrrrkkR.
    .rrykrrkyrR.
    .rrrrRRrrrR.
    rrrrRRRRrrrR
    .rkkkkkkkkR.
    .rkwkkkkwkR.
    ..rwwrrwwR..
    ...RRRRRR...`,
};

/**
 * The key in LOOKS becomes the end of the name, so steel is found as icons/look_steel, and a new
 * look needs nothing but a new entry. Its letters must be known to the key in glyph, where small
 * and capital letters are different colours: in the flame, r and R are two shades. A letter that
 * is not known there raises no error and simply leaves a gap, which is then inked along its
 * border. Gaps have to be written as dots, since a space inside a row would break it in two and
 * shift everything after it.
 */
export const LOOK_PICTURES: Record<string, Painter> = Object.fromEntries(
  Object.entries(LOOKS).map(([look, rows]) => [`icons/look_${look}`, () => glyph(rows)]),
);
