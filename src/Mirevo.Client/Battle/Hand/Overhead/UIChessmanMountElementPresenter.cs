namespace Mirevo.Client.Battle;

/// <summary>Keeps one <see cref="UIChessmanMountElement"/> for each piece on the bench and the board that is being watched.</summary>
public class UIChessmanMountElementPresenter
{
    /// <summary>Those beyond the number of pieces wait for the next ones.</summary>
    public readonly List<UIChessmanMountElement> RoleMountElements = [];

    /// <summary>What each of them shows.</summary>
    public readonly List<RoleMountData> ChessmanMounts = [];

    /// <summary>Pieces whose figures are still to come.</summary>
    readonly List<int> _errorIndexs = [];
    UIChessmanMountElement? _curSelectElement;

    public void Uninitialize()
    {
        foreach (var element in RoleMountElements)
        {
            element.Uninitialize();
            SceneObjectPoolMgr.Recycle(element.Node);
        }
        RoleMountElements.Clear();
        ChessmanMounts.Clear();
    }

    public UIChessmanMountElement? Find(UIChessData piece)
    {
        foreach (var element in RoleMountElements)
            if (element.MountData is { } data && data.GetCardData() == piece)
                return element;
        return null;
    }

    /// <summary>Shows or hides everything about all pieces.</summary>
    /// <param name="tp">Makes no difference.</param>
    public void SetActiveView(UIChessmanMountElement.ShowInfoType tp, bool active)
    {
        foreach (var element in RoleMountElements)
            if (element.MountData is not null)
                element.SetInfoActive(UIChessmanMountElement.ShowInfoType.All, active);
    }

    /// <summary>Shows everything about one piece, and only about this one.</summary>
    public void SetSelectViewActive(bool active, UIChessData piece)
    {
        _curSelectElement?.SetInfoActive(UIChessmanMountElement.ShowInfoType.All, false);
        _curSelectElement = active && piece.IsNotNull ? Find(piece) : null;
        _curSelectElement?.SetInfoActive(UIChessmanMountElement.ShowInfoType.All, true);
    }

    public void Run()
    {
        for (var i = 0; i < RoleMountElements.Count; i++)
            RoleMountElements[i].Run();
    }

    public void FreshMountInfo()
    {
        if (UIChessmanPresenterPanel.Instance is not { } bench)
            return;
        _errorIndexs.Clear();
        var count = 0;
        foreach (var card in bench.SignedCards)
            MountAt(count++).FreshData(card);
        var pieces = new RawList<Entity>(Lifetime.Frame);
        BattleWorld.instance!.uiDataSystem.GetCurrentAreaTotalBattleChess(pieces);
        foreach (var piece in pieces)
            MountAt(count++).FreshData(new UIChessData(piece));
        for (var i = count; i < ChessmanMounts.Count; i++)
            ChessmanMounts[i].Clear();
        for (var i = 0; i < ChessmanMounts.Count; i++)
            if (!ElementAt(i).FreshView(ChessmanMounts[i]) && ChessmanMounts[i].IsBattleCard)
                _errorIndexs.Add(i);
        for (var i = ChessmanMounts.Count; i < RoleMountElements.Count; i++)
            RoleMountElements[i].ClearView();
    }

    /// <summary>Tries those again whose figures had not come yet.</summary>
    public void FreshMountErrorInfo()
    {
        for (var i = _errorIndexs.Count - 1; i >= 0; i--)
        {
            var index = _errorIndexs[i];
            if (index >= ChessmanMounts.Count || !ChessmanMounts[index].IsBattleCard || ElementAt(index).FreshView(ChessmanMounts[index]))
                _errorIndexs.RemoveAt(i);
        }
    }

    /// <summary>Shows one piece at once, without waiting for the next look at all.</summary>
    public UIChessmanMountElement Show(RoleMountData data)
    {
        var element = Find(data.GetCardData()) ?? CreatMountElement();
        element.FreshView(data);
        return element;
    }

    RoleMountData MountAt(int index)
    {
        if (index == ChessmanMounts.Count)
            ChessmanMounts.Add(new RoleMountData());
        return ChessmanMounts[index];
    }

    UIChessmanMountElement ElementAt(int index) => index < RoleMountElements.Count ? RoleMountElements[index] : CreatMountElement();

    UIChessmanMountElement CreatMountElement()
    {
        var element = SceneObjectPoolMgr.Alloc<UIChessmanMountElement>(UIBattleInfoPanel.Instance.ChessmanContent)!;
        element.Initialize();
        RoleMountElements.Add(element);
        return element;
    }
}
