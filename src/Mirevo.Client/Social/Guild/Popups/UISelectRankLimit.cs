namespace Mirevo.Client.Social;

/// <summary>The lowest rank with which players can join: first its class, then the rank.</summary>
[ResourceConfig("UI/Templates/Hall/Guild/UISelectRankLimit")]
[With<UIGuildJoinCondition>]
[With<UIHallGuildCreateDetails>]
public class UISelectRankLimit : UIClosableMenu<UISelectRankLimit>
{
    const float MenuGap = 60;

    public UICommonMenu Ranks, RankLevels;
    public Image RankIcon;

    int _default;
    uint _selectCup;
    Action<int> _select;

    public static void OpenUI(int cup, Action<int> select)
    {
        ShowPopup();
        (Instance._default, Instance._select) = (cup, select);
        Instance.Reset();
    }

    public void Reset()
    {
        if (GuildUtility.GetRank(_default) is not { } cup)
            return;
        _selectCup = cup.Cup;
        Ranks.CreateMenu([.. CupDataMgr.Instance.GetCupClassDatas().Keys.Order().Select(static type =>
            Contex.Creat((uint)type, Localization.GetText($"CupType_{(int)type}")))],
            (uint)cup.Class, type => ShowRanks((CUPTYPE)type.id), null, MenuGap);
    }

    public void OnBtnOk()
    {
        _select((int)_selectCup);
        Close();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        Ranks.ConfigStretch(eCommonMenuStretch.autoSize);
        RankLevels.ConfigStretch(eCommonMenuStretch.autoSize);
    }

    /// <summary>Another class starts with its lowest rank.</summary>
    void ShowRanks(CUPTYPE type)
    {
        var cups = CupDataMgr.Instance.GetCupClassDatas()[type];
        RankLevels.CreateMenu([.. cups.Select(static cup => Contex.Creat(cup, GuildUtility.NameOfRank((int)cup)))],
            cups.Contains(_selectCup) ? _selectCup : cups[0], cup =>
            {
                _selectCup = cup.id;
                RankIcon.SetSpriteDynamic(CupDataMgr.Instance.GetCupDataByCupID(cup.id)?.Icon2);
            }, null, MenuGap);
    }
}
