namespace Mirevo.Client.Battle;

/// <summary>The synergies of a piece. On a card of the shop each shows how far the player would come with it.</summary>
[ResourceConfig("UI/Templates/Battle/Common/Templates/UIChessmanTotemElement")]
public class UIChessmanTotemElement : Component
{
    const int MostSigns = 4;

    public GridLayout Signs;

    /// <summary>Pattern of a sign.</summary>
    public UITotemSign Sign;

    /// <summary>The synergy of each sign that is shown. The tutorial points at them.</summary>
    public readonly Dictionary<Node, uint> ChildCacheDict = [];

    readonly List<UITotemSign> _signs = [];
    readonly List<IdentityData> _identityEffect = [];
    UIChessData _chessData;
    bool _showFetterProgress;
    int _shown;

    /// <param name="isCanClick">The signs stand side by side, and a press explains them.</param>
    public void FreshView(UIChessData data, bool isCanClick)
    {
        _chessData = data;
        Signs.ConstraintCount = isCanClick ? MostSigns : 1;
        _showFetterProgress = data is { isHero: true, isInShop: true };
        _shown = 0;
        ChildCacheDict.Clear();
        foreach (var synergy in data.Res!.Synergies)
            Show(synergy, isCanClick);
        for (var i = _shown; i < _signs.Count; i++)
            _signs[i].Node.SetActive(false);
        OnlyRefreshWhenOpen();
    }

    public void ClearView()
    {
        _shown = 0;
        ChildCacheDict.Clear();
        foreach (var sign in _signs)
            sign.Node.SetActive(false);
    }

    /// <summary>The player's synergies may have changed.</summary>
    public void OnlyRefreshWhenOpen()
    {
        if (!_showFetterProgress || _shown == 0 || _chessData.IsNull || BattleLogicHelper.LockPlayer is not { } player)
            return;
        var id = (uint)_chessData.Res!.SheetData.id;
        var isNew = !player.AllChessIDs.Contains(id);
        if (isNew)
            player.ReCalcTempIdentityEffectByExtraIDForShop(id, _identityEffect);
        for (var i = 0; i < _shown; i++)
        {
            var (changes, synergy) = CheckIdentityEffectChange(_signs[i].Id, player, isNew);
            _signs[i].Steps.UpdateView(changes, synergy);
        }
    }

    /// <returns>Whether buying the piece would light a step, and the synergy as it would be then.</returns>
    (bool, IdentityData) CheckIdentityEffectChange(uint id, ChessPlayerBridge player, bool isNew)
    {
        var now = player.IdentityEffects.Find(synergy => synergy.Id == id);
        if (isNew && _identityEffect.Find(synergy => synergy.Id == id) is { IsNull: false } then && then.EffectNum != now.EffectNum)
            return (true, then);
        return (false, now.IsNull ? new IdentityData(id, 1, 0) : now);
    }

    void Show(uint id, bool isCanClick)
    {
        if (_shown == _signs.Count)
            _signs.Add(_shown == 0 ? Sign : Sign.Node.Copy(Sign.Node.Parent).Get<UITotemSign>()!);
        _signs[_shown].Node.SetActive(true);
        ChildCacheDict[_signs[_shown].Node] = id;
        _signs[_shown++].FreshView(id, isCanClick);
    }
}
