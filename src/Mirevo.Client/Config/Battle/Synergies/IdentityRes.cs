namespace Mirevo.Client.Config;

/// <summary>A synergy: a race or a class.</summary>
public readonly struct IdentityRes
{
    const uint Races = 341000, Classes = 342000, Family = 1000, OldFamily = 100;

    /// <param name="id">0 for none.</param>
    public IdentityRes(uint id)
    {
        this.id = id;
        SheetData = id == 0 ? default : BattleRows.GetSkillData(id);
    }

    public uint id { get; }

    /// <summary>All zero if there is no such synergy.</summary>
    public SkillData SheetData { get; }

    /// <summary>Null if there is no such synergy.</summary>
    public SkillManagedData? SheetConfigure => id == 0 ? new() : BattleRows.GetSkillConfigure(id);

    public bool Valid => SheetConfigure is not null && SheetData.id != 0;

    public bool IsClass => SheetData.skill_category == SkillData.Type.ProSkill;

    /// <summary>Sprite behind the synergy that is chosen in the lobby.</summary>
    public string GetHallChooseIconByIdentityType => IsClass ? "ui_tj_xz3" : "ui_tj_xz2";

    /// <summary>The same in matches.</summary>
    public string GetBattleChooseIconByIdentityType => IsClass ? "ui_jntj_tjzr_xuanzhong_1" : "ui_jntj_tjzr_xuanzhong_0";

    /// <summary>Old ids are 100 and more for classes, 200 and more for races.</summary>
    public static uint IdOld2New(uint id) => (id / OldFamily) switch
    {
        1 => Classes + id % OldFamily,
        2 => Races + id % OldFamily,
        _ => id,
    };

    public static uint IdNew2Old(uint id) => id switch
    {
        >= Races and < Races + Family => id - Races + 2 * OldFamily,
        >= Classes and < Classes + Family => id - Classes + OldFamily,
        _ => id - 340000,
    };

    public static IdentityRes CreateFromOldId(uint id) => new(IdOld2New(id));
}
