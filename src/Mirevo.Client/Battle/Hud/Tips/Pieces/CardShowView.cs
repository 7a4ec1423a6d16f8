using System.Globalization;

namespace Mirevo.Client.Battle;

/// <summary>
/// The values of a piece as tips show them: those of its fighter during a fight, otherwise with the items that it wears, or those of its
/// row.
/// </summary>
public partial class CardShowView(UIChessData chessData)
{
    /// <summary>Of ranges, in the tables and in fights.</summary>
    internal const float UnitsPerCell = 100;

    const float MeleeRange = 2;

    public UIChessData ChessData = chessData;

    /// <summary>Set between <see cref="ReFreshAttribte"/> and <see cref="DisposeAtt"/>.</summary>
    ChessAttributeWithEquip _attributeWithEquip;

    public bool IsHero => ChessData.isHero;

    BattleCharacterData? Sheet => ChessData.IsNotNull ? ChessData.Res!.SheetData : null;

    bool WithItems => _attributeWithEquip.swigCPtr != 0;

    /// <summary>Asks the battle core for the values with items. Call <see cref="DisposeAtt"/> in the same frame.</summary>
    public void ReFreshAttribte()
    {
        DisposeAtt();
        if (ChessData.IsNull || ChessData.isTempChess || ChessData.CheckBattleCharacter(out _) || ChessData.CharacterData.swigCPtr == 0)
            return;
        _attributeWithEquip = EquipHelper.CalcChessAttributeWithEquip(ChessData.CharacterData);
    }

    public void DisposeAtt()
    {
        if (WithItems)
            _attributeWithEquip.Dispose();
        _attributeWithEquip = default;
    }

    public string GetName() => ChessData.IsNotNull ? ChessData.Res!.LocalizedName : "";

    public int GetCurHp() => Fighter<HPData>() is { } fight ? fight.hp : WithItems ? _attributeWithEquip.hp : Sheet?.hp ?? 0;

    public int GetMaxHp() => Fighter<HPMaxData>() is { } fight ? fight.hp_max : WithItems ? _attributeWithEquip.hp : Sheet?.hp_max ?? 0;

    /// <summary>Before a fight, what it will begin with.</summary>
    public int GetCurMp() => Fighter<MagicData>() is { } fight ? fight.magic : WithItems ? _attributeWithEquip.magic : Sheet?.magic ?? 0;

    public int GetMaxMp() => Fighter<MagicMaxData>() is { } fight ? fight.magic_max : Sheet?.magic_max ?? 0;

    public int GetCurAtk() => (GetMinAtk() + GetMaxAtk()) >> 1;

    public int GetMinAtk() =>
        Fighter<AttackMinMaxData>() is { } fight ? fight.atk_min : WithItems ? _attributeWithEquip.atk_min : Sheet?.atk_min ?? 0;

    public int GetMaxAtk() =>
        Fighter<AttackMinMaxData>() is { } fight ? fight.atk_max : WithItems ? _attributeWithEquip.atk_max : Sheet?.atk_max ?? 0;

    /// <summary>Seconds between two blows.</summary>
    public float AtkSpeed => Fighter<AttackCD>() is { } fight ? fight.atc_cd
        : WithItems ? _attributeWithEquip.atk_cd
        : ChessData.IsNotNull ? ChessData.Res!.AtkSpeed
        : 0;

    /// <summary>Cells.</summary>
    public int AtkDistance => CellsOf(Range);

    public int Armor => Fighter<DefenceData>() is { } fight ? fight.physic_defence
        : WithItems ? _attributeWithEquip.physic_defence
        : Sheet?.physic_defence ?? 0;

    public int HpRecover =>
        Fighter<HPRecoverData>() is { } fight ? fight.hp_recover : WithItems ? _attributeWithEquip.hp_recover : Sheet?.hp_recover ?? 0;

    /// <summary>Percent.</summary>
    public int MagicArmor =>
        (int)(Fighter<DefenceData>() is { } fight ? fight.magic_defence * 100
            : WithItems ? _attributeWithEquip.magic_defence
            : Sheet?.magic_defence ?? 0);

    float Range =>
        Fighter<AttackRangeData>() is { } fight ? fight.atk_range : WithItems ? _attributeWithEquip.atk_range : Sheet?.atk_range ?? 0;

    public string GetCurAtkSpeed() => ChessData.IsNull ? "" : SpeedText(AtkSpeed);

    public string GetCurAtkDistance() => Shown(AtkDistance, "0");

    public string GetCurArmor() => Shown(Armor, "0");

    public string GetCurArmorRatio() => Shown(CalArmorValueRatio(Armor), "0");

    public string GetCurHpRecover() => Shown(HpRecover, "0");

    public string GetCurMagicArmor() => Shown(MagicArmor, "0");

    /// <summary>Blows in a second: more is better, as with all other numbers.</summary>
    /// <param name="pause">Seconds between two blows.</param>
    public static string SpeedText(float pause) => (pause == 0 ? 0 : 1 / pause).ToString("0.00", CultureInfo.InvariantCulture);

    /// <summary>How far a range reaches.</summary>
    public static int CellsOf(float range) => (int)MathF.Floor(range / UnitsPerCell);

    /// <summary>How much of a blow armour takes away, in percent.</summary>
    public static float CalArmorValueRatio(float armor) => armor == 0 ? 0 : armor * .052f / (MathF.Abs(armor) * .048f + .9f) * 100;

    public bool IsMelee() =>
        (Fighter<AttackRangeData>() is { } fight ? fight.atk_range : Sheet?.atk_range ?? 0) / UnitsPerCell < MeleeRange;

    public string ToPlayerDamage() => ChessData.IsNotNull ? DamageText(ChessData.Res!) : "";

    /// <summary>What the piece takes from the health of a player who loses.</summary>
    public static string DamageText(ChessCardRes piece) => piece.SheetData.player_damage_percent is not 0 and var share
        ? Localization.GetText("UIBattle_Info_08", [(share * 100).ToString("0", CultureInfo.InvariantCulture) + "%"])
        : piece.PlayerDamage.ToString(CultureInfo.InvariantCulture);

    public string ChessmanLocation() => ChessData.IsNotNull ? ChessData.Res!.ChessmanTag : "";

    string Shown(float value, string format) => ChessData.IsNull ? "" : value.ToString(format, CultureInfo.InvariantCulture);
}
