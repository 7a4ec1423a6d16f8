namespace Mirevo.Client.Assets;

/// <summary>
/// The art that the package contains for each family, in the order in which families are tried. A path must contain all parts. The
/// first name of a family replaces all that aren't listed. "effect/" also finds the lighter forms in "lowqualityeffect/".
/// </summary>
static class ArtSubstitutes
{
    /// <summary>Substitutes for these are in separate folders.</summary>
    public const string WithFolder = "role/templates/p0";

    static readonly int[] _boards = [0, 7, 24, 14, 5, 17, 42, 22, 39, 20, 12, 1, 58, 11, 62, 61, 34];

    public static readonly (string[] Parts, string[] Packaged)[] Assets =
    [
        (["role/templates/p"],
        [
            "p001_q1", "p022_q1", "p033_q1", "p074_q1", "p076_q1", "p02101_q1", "p069_q1", "p070_q1", "p071_q1", "p072_q1",
            "p00201_q1", "p075_q1", "p01002_q1", "p007_q1", "p089_q1", "p085_q1", "p00802_q1", "p090_q1", "p091_q1", "p03302_q1",
            "p03303_q1", "p055_q1", "p056_q1", "p095_q1", "p102_q1", "p105_q1",
        ]),
        (["chat/expression"], ["expression_8", "expression_9", "expression_10", "expression_11", "playerexpressionnode"]),
        (["chat/danmaku"], ["danmaku_0"]),
        (["chat/bubble"], ["bubble_1", "bubbletext", "bubbleimage", "objectnode", "translatorshowarea", "bubbleanim"]),
        (["effect/templates/levelup", "_show"], ["ui_zc_qizi_leveup_show"]),
        (["effect/templates/levelup"], ["ui_zc_qizi_leveup"]),
        (["effect/templates/playerhit_show"], ["common_balance_over_t_show"]),
        (["effect/templates/playerhit", "_hit"], ["common_balance_over_hit"]),
        (["effect/templates/playerhit", "_sf"], ["common_balance_over_sf"]),
        (["effect/templates/playerhit", "_t"], ["common_balance_over_t"]),
    ];

    public static readonly (string[] Parts, string[] Packaged)[] Segments =
    [
        (["ui/templates/battle/wintooltips"], ["wintooltips_0", "wincanvas"]),
        (["scene/templates/scene", "hall_fuzzy"], Boards("_hall_fuzzy")),
        (["scene/templates/scene", "hall"], Boards("_hall")),
        (["scene/templates/scene"], Boards("")),
    ];

    /// <summary>The last part is changed to the replacement; an empty one removes the quality level from the name.</summary>
    public static readonly (string[] Parts, string Replacement)[] Replacements =
    [
        (["role/templates/p", "_preview"], "_q1"),
        (["roleextend/templates/p0", "_preview"], ""),
        (["role/templates/m0", "_q0"], ""),
        (["role/templates/m0", "_q2"], ""),
    ];

    static string[] Boards(string suffix) => Array.ConvertAll(_boards, number => $"scene_3_{number}{suffix}");
}
