namespace Mirevo.Client.Battle;

/// <summary>What each tier of a synergy needs and does.</summary>
public class UIGroupEffectElement : Component
{
    const int MostRows = 3;

    /// <summary>Parent of the rows.</summary>
    public RectNode ContentPoint;
    [Optional] public Image? Image_Totem;

    [Optional] public Text? Text_Name;

    /// <summary>Says whether it is a race or a class.</summary>
    [Optional] public Text? Text_Des;

    /// <summary>Of other tiers, and of the active one.</summary>
    public Color[] TipColors = [];
    [Optional] public ScrollView? Scroll_Des;

    /// <summary>Pattern of a row: pieces, and what they get.</summary>
    public UITextValueElement TextValueElement;

    readonly List<UITextValueElement> _effectDesList = [];

    /// <summary>The synergy on display.</summary>
    public uint Id { get; private set; }

    /// <param name="activeIndex">The active tier, from 0; -1 for none.</param>
    /// <param name="isSimpeDes">Makes no difference.</param>
    public void FreshView(uint id, int activeIndex, bool isSimpeDes)
    {
        var synergy = new IdentityRes(id);
        if (!synergy.Valid)
            return;
        Id = id;
        Node.SetActive(true);
        Image_Totem?.SetSpriteDynamic(UIBattleHelper.GetSynergySprite(id));
        if (Text_Name != null)
            Text_Name.Content = new IdentityData(id, 0, 0).LocalizationName;
        if (Text_Des != null)
            Text_Des.Content = Localization.GetText(synergy.IsClass ? "picBook_ProfessionDes" : "picBook_RaceDes");
        var tiers = Math.Min(MostRows, IdentityHelper.GetIdentityMaxCount(synergy.SheetData));
        TextValueElement.Node.SetActive(false);
        _effectDesList.ShowFor([.. Enumerable.Range(0, tiers)], TextValueElement, ContentPoint, (row, tier) =>
        {
            row.SetValue(IdentityHelper.GetIdentityEffectNeedCount(synergy.SheetData, tier),
                IdentityHelper.GetIdentityEffectDes(synergy.SheetConfigure, tier));
            row.Texts[1]!.Color = TipColors[tier == activeIndex ? 1 : 0];
        });
        if (Scroll_Des != null)
            Scroll_Des.VerticalPosition = 1;
    }

    public void CloseView() => Node.SetActive(false);
}
