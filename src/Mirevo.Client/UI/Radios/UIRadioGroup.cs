using System.Collections;

namespace Mirevo.Client.UI;

/// <summary>A group of buttons of which one is selected, optionally created from a list. A bar moves to the selected one.</summary>
public class UIRadioGroup : Component
{
    public MovePatten MoveItem = new();

    /// <summary>The template for all buttons.</summary>
    [Optional] public UIRadioChild? ChildOrigin;

    /// <summary>Parent of the copies.</summary>
    [Optional] public RectNode? parentRoot;

    [Optional] public RectNode? parentBg;

    readonly List<UIRadioChild> _children = [];
    Routine? _ie_cur;
    bool _isinit;

    /// <summary>In the order they were added.</summary>
    public IReadOnlyList<UIRadioChild> Children => _children;

    public int ActiveIndex { get; private set; }

    public void Register(UIRadioChild child)
    {
        if (!_children.Contains(child))
            _children.Add(child);
    }

    public void OnClickChild(UIRadioChild child) => Select(other => ReferenceEquals(other, child));

    public void OnClickChildByIndex(int index) => Select(child => child.index == index);

    /// <summary>Replaces the buttons with one for each of these values. Does nothing if there are none.</summary>
    public virtual void RefreshGroup(object?[]? param)
    {
        if (param is not { Length: > 0 })
            return;
        Init();
        Initbg(param.Length);
        InitSlider(param.Length);
        MakeChildren(param);
    }

    /// <summary>Finds the parts that the template doesn't set.</summary>
    public void Init()
    {
        if (_isinit)
            return;
        _isinit = true;
        if (ChildOrigin == null)
            ChildOrigin = Node.Find("radioElements/e_radiobtn")?.Get<UIRadioChild>();
        if (parentRoot == null)
            parentRoot = Node.Find("parentRoot") as RectNode;
        if (parentBg == null)
            parentBg = Node.Find("radioElements/e_parentbg") as RectNode;
        if (MoveItem.slider == null)
            MoveItem = new MovePatten { slider = Node.Find("radioElements/e_slider") as RectNode };
    }

    /// <summary>Called when a button is selected.</summary>
    protected virtual void ClickCallBack(UIRadioChild child) { }

    protected virtual void DoSliderAct(UIRadioChild child) => StartSlider(child, immediately: false);

    protected void StartSlider(UIRadioChild child, bool immediately)
    {
        if (_ie_cur is not null)
            StopRoutine(_ie_cur);
        _ie_cur = IsActive ? StartRoutine(SliderMove(child.Node, immediately)) : null;
    }

    /// <summary>While the layout is still changing, the bar stays on its target instead of moving towards it.</summary>
    protected virtual IEnumerator SliderMove(Node? target, bool immediately)
    {
        if (target == null || MoveItem.slider is not { } slider)
            yield break;
        var place = target.Position;
        yield return null;
        if (!immediately && target.Position == place)
        {
            Tween.Move(slider, place, MoveItem.moveDuration);
            yield break;
        }
        while (!immediately && target.Position != place)
        {
            slider.Position = place = target.Position;
            yield return null;
        }
        slider.Position = target.Position;
    }

    protected virtual void Initbg(int count)
    {
        if (parentBg != null && parentRoot != null && !IsStretched(parentBg))
            parentBg.SizeDelta = parentRoot.Rect.Size;
    }

    protected virtual void InitSlider(int count)
    {
        if (MoveItem.slider != null && parentRoot != null)
            MoveItem.slider.SizeDelta = parentRoot.Rect.Size / new Vector2(count, 1);
    }

    protected void MakeChildren(object?[] param)
    {
        if (ChildOrigin == null || parentRoot == null)
            return;
        ChildOrigin.Node.SetActive(false);
        _children.Remove(ChildOrigin);
        foreach (var child in _children)
            child.Node.DestroyNow();
        _children.Clear();
        foreach (var _ in param)
        {
            var copy = ChildOrigin.Node.Copy(parentRoot);
            copy.LocalScale = Vector3.One;
            copy.SetActive(true);
            var child = copy.Get<UIRadioChild>()!;
            child.parent = this;
            Register(child); // hidden buttons don't register themselves yet
        }
        for (var i = 0; i < _children.Count; i++)
            _children[i].SetChildInfo(i, param[i]);
    }

    protected static bool IsStretched(RectNode rect) => rect.AnchorMin == Vector2.Zero && rect.AnchorMax == Vector2.One;

    void Select(Predicate<UIRadioChild> isChosen)
    {
        foreach (var child in _children.ToArray())
        {
            if (!isChosen(child))
            {
                child.DisActive();
                continue;
            }
            ActiveIndex = child.index;
            child.Active();
            DoSliderAct(child);
            ClickCallBack(child);
        }
    }
}
