namespace Mirevo.Client.Lobby;

/// <summary>The modes of the game: one card for each kind, with its ranked or its team form on the same card.</summary>
[ResourceConfig(resKey)]
public class UISelectModeGame : UIAttach
{
    public const string resKey = "UI/Templates/Hall/ModeSelect/UISelectModeGame";

    /// <summary>So that a double click that opened the window doesn't choose a mode, too.</summary>
    const float MaskTime = .3f;

    const float ScrollSpeed = 2;

    public ScrollView ScrollView;
    public Node UIMask;
    public UISelectModeGameItem UIModeItem;
    public UISelectModeMeleeItem UIMeleeItem;

    readonly List<UISelectModeGameItem> _itemList = [];

    public override uint param => AttachTab.UISelectModeGame;

    public static UISelectModeGame? OpenUI(Node parent) => Create(resKey, true, parent, false) as UISelectModeGame;

    public override void OnTemplateWake() => UIModeItem.Node.SetActive(false);

    /// <summary>New modes have been seen now.</summary>
    public override void OnTemplateDestroy()
    {
        if (ModeMgr.HasInstance)
            ModeMgr.Instance.ModeViewUnlockMode.Clear();
    }

    public override void InitUI(object? arg = null)
    {
        var context = arg as SelectModeContext ?? new();
        foreach (var card in _itemList)
            card.Node.DestroyNow();
        _itemList.Clear();
        foreach (var modes in ModesOf(context.SettingData != null))
        {
            var card = UIModeItem.Node.Copy(ScrollView.Content).Get<UISelectModeGameItem>()!;
            card.Node.SetActive(true);
            card.SetModeItem(modes, context);
            _itemList.Add(card);
        }
        Layout.Now(ScrollView.Content!);
        // So the cards stand in the middle of a window that has room for them all.
        ScrollView.Get<LayoutElement>()!.PreferredWidth = ScrollView.Content!.Size.X;
        Layout.Now(RectNode);
        if (_itemList.Find(static card => card.IsChosen) is { } chosen)
            ScrollRectExtension.DragTargetToViewPort(ScrollView, chosen.RectNode, null, speed: 0);
        UIMeleeItem.Node.SetActive(context.SettingData == null); // rooms have its rules as maps
        UIMask.SetActive(true);
        CallLater(Unmask, MaskTime);
    }

    /// <summary>Pulls a card in that is partly beyond the edge.</summary>
    /// <returns>False if it is all there.</returns>
    public bool Reveal(RectNode card)
    {
        var view = ScrollView.Viewport;
        var away = MathF.Abs(view.PointToLocal(card.PointToWorld(new Vector3(card.Rect.Center, 0))).X - view.Rect.Center.X);
        if (away <= (view.Size.X - card.Size.X) / 2 + 1)
            return false;
        ScrollRectExtension.DragTargetToViewPort(ScrollView, card, null, ScrollSpeed);
        return true;
    }

    /// <summary>Those that the player can't play yet come last. Melee has a way of its own.</summary>
    static IEnumerable<List<PVPMODE>> ModesOf(bool isForRoom)
    {
        var modes = ModeMgr.Instance;
        foreach (var (_, group) in modes.GetAllModelDic()
            .OrderBy(group => group.Value.Exists(mode => modes.GetModeUnLock(mode, true)) ? group.Key : uint.MaxValue))
        {
            if (isForRoom)
                group.RemoveAll(mode => CfgDataMgr.Instance.GetModeDataCfgInfo(mode) is not { ApplyCustomMode: true });
            if (group.Count > 0 && !group.Contains(PVPMODE.Melee))
                yield return group;
        }
    }

    void Unmask() => UIMask.SetActive(false);
}
