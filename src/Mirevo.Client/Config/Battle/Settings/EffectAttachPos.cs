namespace Mirevo.Client.Config;

/// <summary>Where on a figure an effect begins.</summary>
public enum EffectAttachPos
{
    Foot,
    Body,
    Hud,
    Head,
    Hand1,
    Hand2,
    Weapon1,
    Weapon2,
    WeaponEft1,
    WeaponEft2,
}
