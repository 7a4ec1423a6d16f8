namespace Mirevo.Client.Battle;

/// <summary>
/// Speech bubbles next to what the player presses. There is one of each kind, and copies where several are needed at once.
/// </summary>
[ResourceConfig("UI/Templates/Battle/Tips/UIBubbleTips"), AutoCreateSingleton]
public class UIBubbleTips : UIMenu<UIBubbleTips>
{
    /// <summary>Keeps presses from everything behind the bubbles.</summary>
    public Node Mask;

    public RectNode Content;
    public UISceneObjectPool Pool;

    readonly Dictionary<BubbleTipType, UIBubbleTipElement> _bubbleTipsUIDict = [];
    readonly List<UIBubbleTipElement> _cacheTipList = [];

    /// <summary>Takes the place of the bubble of this kind that is shown.</summary>
    public static void OpenBubbleTip(BubbleTipType tp, BubbleTipViewData viewData)
    {
        if (Instance?._bubbleTipsUIDict.GetValueOrDefault(tp) is not { } element)
            return;
        if (element.Node.ActiveSelf)
            element.CloseView();
        AudioManager.PlayEffect("Sound/UI:tipsopen");
        element.FreshView(viewData);
    }

    public static void CloseBubbleTip(BubbleTipType tp)
    {
        if (HasInstance && Instance._bubbleTipsUIDict.TryGetValue(tp, out var element))
            CloseBubbleTip(element);
    }

    /// <summary>Unless the bubble explains something else by now.</summary>
    public static void CloseBubbleTip(BubbleTipType tp, Node? explained)
    {
        if (HasInstance && Instance._bubbleTipsUIDict.TryGetValue(tp, out var element) && element.ViewData?.Target == explained)
            CloseBubbleTip(element);
    }

    public static void CloseBubbleTip(UIBubbleTipElement tipElement)
    {
        if (!tipElement.Node.ActiveSelf)
            return;
        AudioManager.PlayEffect("Sound/UI:tipsclose");
        tipElement.CloseView();
    }

    /// <summary>A click works as usual. Whoever holds the button reads what it does, and so does a mouse that rests there before.</summary>
    public static void RegisterButton(Node button, Action click, Func<TextBubbleTipData> help)
    {
        var callback = new InputCallback
        {
            LongPressCallBack = () =>
                OpenBubbleTip(BubbleTipType.Text, new BubbleTipViewData(button, help(), false, UIBubbleTipElement.AdaptionDir.Top)),
            CancelCallBack = _ => CloseBubbleTip(BubbleTipType.Text, button),
        };
        callback.ClickCallBack = () =>
        {
            callback.IsKnown = true;
            click();
        };
        InputListenerManager.RegisterInputEvent(button, callback, PriorityType.UI);
    }

    /// <summary>Whether the bubble of this kind is shown.</summary>
    public bool CheckAcitve(BubbleTipType tp) => _bubbleTipsUIDict.TryGetValue(tp, out var element) && element.Node.ActiveSelf;

    /// <summary>Shows one more bubble of a kind.</summary>
    public void CreatBubbleTip(BubbleTipType tp, BubbleTipViewData viewData)
    {
        if (!_bubbleTipsUIDict.TryGetValue(tp, out var pattern))
            return;
        var node = Pool.Alloc((uint)tp) ?? pattern.Node.Copy(Content);
        FreshRect(node);
        var element = node.Get<UIBubbleTipElement>()!;
        element.CurType = tp;
        _cacheTipList.Add(element);
        element.CloseView();
        element.FreshView(viewData);
    }

    /// <summary>Removes a bubble that <see cref="CreatBubbleTip"/> has made.</summary>
    public void ClearSingleBubbleTip(UIBubbleTipElement element)
    {
        element.CloseView();
        Pool.Recycle((uint)element.CurType, element.Node);
        _cacheTipList.Remove(element);
    }

    /// <summary>The same for all of a kind.</summary>
    public void ClearCreatBubbleTip(BubbleTipType tp)
    {
        for (var i = _cacheTipList.Count - 1; i >= 0; i--)
            if (_cacheTipList[i].CurType == tp)
                ClearSingleBubbleTip(_cacheTipList[i]);
    }

    /// <summary>Null if there is none of this class.</summary>
    public T? GetBubbleView<T>(BubbleTipType tp) where T : UIBubbleTipElement => _bubbleTipsUIDict.GetValueOrDefault(tp) as T;

    public void SetMaskActive(bool active) => Mask.SetActive(active);

    protected override void OnInitialize()
    {
        Mask.SetActive(false);
        foreach (var type in TypeFactory.GetTypes(typeof(BubbleTipsUIAttribute)))
        {
            if (SceneObjectPoolMgr.Alloc(ResourceConfigAttribute.GetResouceKey(type)) is not { } node)
                continue;
            FreshRect(node);
            node.SetActive(false);
            _bubbleTipsUIDict.TryAdd(BubbleTipAttribute.Get(type), (UIBubbleTipElement)node.Get(type)!);
        }
    }

    protected override void OnUninitialize()
    {
        foreach (var element in _bubbleTipsUIDict.Values)
        {
            element.CloseView();
            SceneObjectPoolMgr.Recycle(element.Node);
        }
        _bubbleTipsUIDict.Clear();
    }

    void FreshRect(Node node)
    {
        node.ResetTransfrom(Content);
        ((RectNode)node).Fill();
    }
}
