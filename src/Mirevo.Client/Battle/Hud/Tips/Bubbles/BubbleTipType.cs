/*
 * Names the kinds by which bubble classes are tagged and bubbles are closed.
 */
namespace Mirevo.Client.Battle;

/// <summary>Kinds of bubbles.</summary>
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
