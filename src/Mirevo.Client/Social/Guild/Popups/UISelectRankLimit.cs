namespace Mirevo.Client.Social;

/// <summary>The lowest rank with which players can join.</summary>
[ResourceConfig("UI/Templates/Hall/Guild/UISelectRankLimit")]
public class UISelectRankLimit : UIPopupChoices<UISelectRankLimit>
{
    IReadOnlyList<CupData> _cups = [];
    Action<int> _select;

    /// <summary>The lowest rank keeps nobody out.</summary>
    public static string NameOf(int cup) => cup == 0 ? Localization.GetText("Guild_AnyRank") : GuildUtility.NameOfRank(cup);

    public static void OpenUI(int cup, Action<int> select)
    {
        DestroyInstance();
        ShowPopup();
        Instance._select = select;
        Instance.ShowCups(cup);
    }

    protected override void OnInitialize() => When(BackKey.Pressed, Close);

    protected override void Choose(int index)
    {
        _select((int)_cups[index].Cup);
        Close();
    }

    void ShowCups(int chosen)
    {
        _cups = CupDataMgr.Instance.AllCups;
        foreach (var cup in _cups)
            AddRow(NameOf((int)cup.Cup), cup.Cup == chosen);
        RefreshContent();
    }
}
