namespace Mirevo.Client.Battle;

/// <summary>One option of the piece filter: a quality, race or class.</summary>
public class SelectionData
{
    /// <summary>Value of the option for all. With races and classes it is 0.</summary>
    public const uint AnyQuality = 5;

    const string Plain = "ui_ty_pz_0", Frame = "ui_ty_tc_sx_db02";

    static readonly Color _other = Palette.Of("mist");

    /// <summary>Index among the values of its kind.</summary>
    public int index;

    /// <summary>The value it represents.</summary>
    public uint tab;

    public string iconName = "";

    /// <summary>Whether any piece has the value.</summary>
    public bool haveData;

    /// <summary>0 if any piece has the value, otherwise 1, so those come last.</summary>
    public int iSort;

    public bool isChoose;
    public string comment = "";
    public Color color = Color.White;

    /// <summary>Receives the value.</summary>
    public Action<uint>? dropdownClick;

    /// <summary>Sprite of the frame around the chosen one.</summary>
    public string chooseIcon = "";

    public static SelectionData CreatQulity(int index, uint tab, bool haveData, bool isChoose, Action<uint> dropdownClick) =>
        Create(index, tab, haveData, isChoose, dropdownClick, kind: 1, tab == AnyQuality ? Plain : $"ui_ty_pz_{tab + 1}",
            isChoose && tab != AnyQuality ? $"ui_qztj_pinzhi_xuanzhong_{tab + 1}" : Frame,
            index < 1 ? _other : GlobalConfig.Instance.GetQualityColorBagTxt(tab == AnyQuality ? 0 : (int)tab + 1));

    public static SelectionData CreatRace(int index, uint tab, bool haveData, bool isChoose, Action<uint> dropdownClick) =>
        Create(index, tab, haveData, isChoose, dropdownClick, kind: 2, GetIconNameIdentityID(tab), Frame, _other);

    public static SelectionData CreatProfessions(int index, uint tab, bool haveData, bool isChoose, Action<uint> dropdownClick) =>
        Create(index, tab, haveData, isChoose, dropdownClick, kind: 3, GetIconNameIdentityID(tab), Frame, _other);

    /// <summary>Name of a value.</summary>
    /// <param name="chessProp">1: quality, 2: race, 3: class.</param>
    public static string GetCommentByChessPropByTab(uint chessProp, uint tab) => chessProp switch
    {
        1 => Localization.GetText($"Qulity_{tab}"),
        2 or 3 => tab != 0 && new IdentityRes(tab) is { Valid: true } synergy ? IdentityHelper.GetIdentityEffectName(synergy.SheetConfigure)
            : Localization.GetText(chessProp == 2 ? "AllChess_Race" : "AllChess_Proffssions"),
        _ => "",
    };

    public static string GetIconNameIdentityID(uint tab) =>
        tab != 0 && new IdentityRes(tab).Valid ? UIBattleHelper.GetSynergySprite(tab) : Plain;

    static SelectionData Create(int index, uint tab, bool haveData, bool isChoose, Action<uint> click, uint kind,
        string icon, string frame, Color other) => new()
        {
            index = index,
            tab = tab,
            haveData = haveData,
            iSort = haveData ? 0 : 1,
            isChoose = isChoose,
            dropdownClick = click,
            comment = GetCommentByChessPropByTab(kind, tab),
            iconName = icon,
            chooseIcon = frame,
            color = (isChoose ? Color.White : other).WithAlpha(haveData ? 1 : .5f),
        };
}
