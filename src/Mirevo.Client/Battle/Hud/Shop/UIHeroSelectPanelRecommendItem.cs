namespace Mirevo.Client.Battle;

/// <summary>A recommended line-up. Its pieces are bright if the player has them.</summary>
public class UIHeroSelectPanelRecommendItem : Component
{
    public Text Text_Name;
    public Node Heroes;

    /// <summary>One for each synergy.</summary>
    public Image?[] Signs = [];
    public Button Button_Follow;

    /// <summary>Explains the line-up in the picture book.</summary>
    public Button m_RecommendDetail;
    public Node Followed;

    readonly List<UIHeroSimpleIconElement> _heroes = [];
    RecommendData? _lineUp;

    /// <param name="lineUp">Hidden without one.</param>
    public void RefreshView(RecommendData? lineUp)
    {
        _lineUp = lineUp;
        Node.SetActive(lineUp is not null);
        if (lineUp is null)
            return;
        Text_Name.Content = Localization.GetText(lineUp.Name);
        Button_Follow.Node.SetActive(BattleLogicHelper.LockPlayer == BattleLogicHelper.HostPlayer);
        Followed.SetActive(UIHeroSelectPanel.Instance.IsFollowed(lineUp));
        var owned = BattleLogicHelper.LockPlayer!.AllChessIDs;
        for (var i = 0; i < Math.Max(_heroes.Count, lineUp.ChessManCards.Count); i++)
        {
            if (i == _heroes.Count && UIBattleHelper.GetChessmanSimpleElement(Heroes) is { } made)
                _heroes.Add(made);
            if (i >= lineUp.ChessManCards.Count)
            {
                _heroes[i].CloseView();
                continue;
            }
            _heroes[i].FreshView(lineUp.ChessManCards[i], false, UIHeroSimpleIconElement.ETriggerTipTp.Press);
            _heroes[i].IsGray =
                !owned.Any(id => BattleChessCardResManager.Instance.GetResById(id)?.CardResId == lineUp.ChessManCards[i].Res!.CardResId);
        }
        for (var i = 0; i < Signs.Length; i++)
        {
            Signs[i]!.Node.SetActive(i < lineUp.Identitys.Count);
            if (i < lineUp.Identitys.Count)
                Signs[i]!.SetSpriteDynamic(UIBattleHelper.GetSynergySprite(lineUp.Identitys[i].Id));
        }
    }

    protected override void HookStart()
    {
        Button_Follow.OnClick.Add(OnClickFollow);
        m_RecommendDetail.OnClick.Add(() => UIBattlePicBook.OpenAttachByGenreData(_lineUp));
    }

    protected override void HookDestroy()
    {
        foreach (var hero in _heroes)
            SceneObjectPoolMgr.Recycle(hero.Node);
        _heroes.Clear();
    }

    void OnClickFollow()
    {
        AudioManager.PlayEffect("Sound/UI/commontab");
        UIHeroSelectPanel.Instance.Follow(Followed.ActiveSelf ? null : _lineUp);
        UIHeroSelectPanel.Instance.RecommendCpn.RefreshView();
    }
}
