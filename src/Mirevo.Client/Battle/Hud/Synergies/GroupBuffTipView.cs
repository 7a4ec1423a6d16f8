namespace Mirevo.Client.Battle;

/// <summary>
/// Explains a synergy at the right edge, with all heroes that have it. Those on the board are framed, those that the player doesn't own
/// pale.
/// </summary>
[ResourceConfig("UI/Templates/Battle/Common/Templates/GroupBuffTipView")]
public class GroupBuffTipView : TemplateSingleton<GroupBuffTipView>
{
    /// <summary>Heroes that can only be got in other ways than from the shop.</summary>
    const string SpecialLevel = "100";

    const long LevelWeight = 1000, OnBoard = -100_000, OnBench = -10_000;

    public RectNode Content;

    /// <summary>Parent of the heroes.</summary>
    public RectNode IdentityContent;
    public Text Text_Title;
    public Image Image_Buff;
    public UIGroupEffectElement GroupEffectElement;

    /// <summary>Where heroes are explained.</summary>
    public RectNode TipPoint;

    readonly List<UIHeroSimpleIconElement> _identityHeros = [];
    readonly Dictionary<uint, bool> _owned = [];

    /// <summary>The entry that is explained.</summary>
    [NotAuthored] public UIGroupBuffProgress? BuffView;

    /// <param name="data">A <see cref="UIGroupBuffProgress"/>.</param>
    public void FreshView(object? data)
    {
        if (data is not UIGroupBuffProgress { Data: { Valid: true } synergy } entry)
            return;
        BuffView = entry;
        Image_Buff.SetSpriteDynamic(UIBattleHelper.GetSynergySprite(synergy.Id));
        Text_Title.Content = synergy.LocalizationName;
        GroupEffectElement.FreshView(synergy.Id, synergy.EffectNum - 1, false);
        Node.SetActive(true);
        ShowHeroes(synergy.Id);
    }

    public void CloseView()
    {
        GroupEffectElement.CloseView();
        foreach (var icon in _identityHeros)
            icon.CloseView();
        Node.SetActive(false);
    }

    protected override void Initialize()
    {
        AtEnd(UISwitchViewControl.Register(new() { Obj = Node, GroupId = BattleSwitchConfig.LeftTipArea, OpenCallback = FreshView,
            CloseCallback = CloseView }));
        Node.SetActive(false);
    }

    protected override void Uninitialize()
    {
        foreach (var icon in _identityHeros)
        {
            icon.CloseView();
            SceneObjectPoolMgr.Recycle(icon.Node);
        }
        _identityHeros.Clear();
    }

    void ShowHeroes(uint synergy)
    {
        FindOwned();
        var heroes = HeroesOf(synergy);
        while (_identityHeros.Count < heroes.Count && UIBattleHelper.GetChessmanSimpleElement(IdentityContent) is { } added)
            _identityHeros.Add(added);
        for (var i = 0; i < _identityHeros.Count; i++)
        {
            var icon = _identityHeros[i];
            if (i >= heroes.Count)
            {
                icon.CloseView();
                continue;
            }
            if (icon.Data?.Res != heroes[i]) // otherwise its hero may be explained right now
                icon.FreshView(new ChessCardData(heroes[i]), false, UIHeroSimpleIconElement.ETriggerTipTp.Select, TipPoint);
            icon.IsGray = !_owned.TryGetValue(heroes[i].CardResId, out var isOnBoard);
            icon.HightLightPoint?.SetActive(isOnBoard);
        }
    }

    /// <summary>Pieces on the board come first, then those on the bench.</summary>
    List<ChessCardRes> HeroesOf(uint synergy)
    {
        var rules = BattleLogicHelper.ModeCfg.Common.Chess;
        return
        [
            .. rules.GetModeChessList().Concat(rules.SpacialChessList is null ? [] : rules.GetSpacialChessList(SpecialLevel))
            .Concat(rules.PandaChessList ?? [])
                .Select(id => BattleChessCardResManager.Instance.GetResById((uint)id))
                .Where(hero => hero.CheckIdentityTypeByValue(synergy))
                .DistinctBy(hero => hero.CardResId)
                .OrderBy(hero => hero.CardResId + LevelWeight * hero.CardLvl
                    + (_owned.TryGetValue(hero.CardResId, out var isOnBoard) ? isOnBoard ? OnBoard : OnBench : 0)),
        ];
    }

    /// <summary>Heroes of the player being watched, and whether they stand on the board.</summary>
    void FindOwned()
    {
        _owned.Clear();
        foreach (var entity in BattleWorld.instance!.uiDataSystem.GetChessFromPlayer(-1,
            BattleMiddlewareDataSystem.ChessType.HAND_SHIFT | BattleMiddlewareDataSystem.ChessType.BOARD_SHIFT))
            if (new UIChessData(entity) is { IsNotNull: true, Res: { } hero } piece)
                _owned[hero.CardResId] = !piece.isInBag || _owned.GetValueOrDefault(hero.CardResId);
    }
}
