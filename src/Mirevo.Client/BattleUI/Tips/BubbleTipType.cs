/*
 * Values count up from None = 0, so a kind inserted midway renumbers the later ones.
 */
namespace Mirevo.Client.BattleUI;

/// <summary>What a bubble tells.</summary>
public enum BubbleTipType
{
    None,
    Text,
    CommandMessage,
    Equip,
    EquipWear,
    EquipCompose,
    EquipGuide,
    TextWindow,
    Skill,
    Skill2,
    Totem,
    EquipGuideCompose,
    Chessman,
}
