namespace Mirevo.Client.UI;

/// <summary>
/// Pages in an endless loop. The pages are children of the visible area and are moved directly: before a gap
/// appears at one end, the page from the other end is moved there. After a drag, the nearest page snaps into place.
/// </summary>
public partial class ScrollViewPage : Component
{
    public Vector2 mCellSize;

    /// <summary>Space between two pages.</summary>
    public Vector2 mSpacing;

    public AxisType MMoveAxisType = AxisType.Horizontal;
    public LoopDirType mLoopDirType = LoopDirType.LeftOrDown;

    /// <summary>Number of frames to move into place.</summary>
    public int mTweenStepNum = 10;

    /// <summary>Turns the pages automatically.</summary>
    public bool mAutoLoop;

    /// <summary>Allows dragging.</summary>
    public bool mDrag = true;

    /// <summary>Seconds between automatic page turns.</summary>
    public float mLoopSpaceTime = 2;

    Action<int>? _onIndexChange;

    /// <summary>The original first page. Its position shows which page is visible.</summary>
    RectNode? _header;

    int _index, _preIndex;
    float _currTimeDelta;

    /// <summary>True if there is more than fits into the view.</summary>
    bool _contentCheckCache = true;

    // moves into place
    bool _isSnapping;
    Vector2 _currentPos;
    int _currentStep;

    public int CurrentIndex => _index;

    public int CellCount => Node.ChildCount;

    /// <summary>Edges of the view in world space.</summary>
    public float viewRectXMin => Node.PointToWorld(new Vector3(RectNode.Rect.Min, 0)).X;

    /// <inheritdoc cref="viewRectXMin"/>
    public float viewRectXMax => Node.PointToWorld(new Vector3(RectNode.Rect.Max, 0)).X;

    /// <inheritdoc cref="viewRectXMin"/>
    public float viewRectYMin => Node.PointToWorld(new Vector3(RectNode.Rect.Min, 0)).Y;

    /// <inheritdoc cref="viewRectXMin"/>
    public float viewRectYMax => Node.PointToWorld(new Vector3(RectNode.Rect.Max, 0)).Y;

    Vector2 Direction => MMoveAxisType == AxisType.Horizontal ? Vector2.UnitX : Vector2.UnitY;

    /// <summary>Distance between two pages. Vertical pages go upwards.</summary>
    Vector2 Step => (mCellSize + mSpacing) * Direction;

    /// <summary>Arranges the children as pages. The callback receives each new visible page.</summary>
    public void SetChangeCallback(Action<int>? callback)
    {
        _onIndexChange = callback;
        _header = GetChild(RectNode, 0);
        callback?.Invoke(0);
        resizeChildren();
    }

    /// <summary>Call this after adding or removing pages.</summary>
    public void resizeChildren()
    {
        for (var i = 0; i < CellCount; i++)
        {
            var page = (RectNode)Node.Child(i);
            page.Name = $"{i}";
            page.LocalPosition = new Vector3(Step * i, 0);
            page.SetSize(mCellSize);
        }
        Rest();
    }

    /// <summary>Adds the child as the last page, no matter which page is visible.</summary>
    public virtual void AddChild(RectNode? t)
    {
        if (t == null)
            return;
        var last = GetChild(RectNode, CellCount - 1);
        t.SetParent(Node, keepWorld: false);
        t.SetLast();
        t.LocalPosition = last == null ? Vector3.Zero : last.LocalPosition + new Vector3(Step, 0);
        if (last == null)
            _header = t;
    }

    /// <summary>Does nothing while pages are still moving into place.</summary>
    public virtual void MoveToIndex(int index)
    {
        if (!_isSnapping && index != _index)
            SetOut(CalcCorrectDeltaPos() + Step * (index - _index));
    }

    public static RectNode? GetChild(Node? parent, int index) =>
        parent is not null && index >= 0 && index < parent.ChildCount ? parent.Child(index) as RectNode : null;

    protected override void HookUpdate()
    {
        if (_header == null || !(_contentCheckCache = ContentIsLongerThanRect()))
            return;
        LoopCell(GetBoundaryState());
        if (_isSnapping && !_dragging)
        {
            if (_currentStep >= mTweenStepNum)
            {
                Rest();
                return;
            }
            SetContentPosition(-_currentPos / mTweenStepNum);
            _currentStep++;
        }
        if (mAutoLoop && !_isSnapping && !_dragging)
            TurnInTime();
        TellIndex();
    }

    bool ContentIsLongerThanRect() => Along(Step) * CellCount - Along(mSpacing) > Along(RectNode.Rect.Size);

    /// <summary>−1 if there is (or soon will be) a gap before the first page, 1 if there is one after the last.</summary>
    int GetBoundaryState()
    {
        var (first, last) = ((RectNode)Node.Child(0), (RectNode)Node.Child(CellCount - 1));
        if (Place(first) + Along(first.Rect.Min) >= Along(RectNode.Rect.Min))
            return -1;
        return Place(last) + Along(last.Rect.Max) < Along(RectNode.Rect.Max) ? 1 : 0;
    }

    /// <summary>Moves the page from the other end into the gap, one per frame.</summary>
    void LoopCell(int dir)
    {
        if (dir == 0)
            return;
        var (first, last) = (Node.Child(0), Node.Child(CellCount - 1));
        var (moved, neighbour) = dir < 0 ? (last, first) : (first, last);
        moved.LocalPosition = neighbour.LocalPosition + new Vector3(Step * dir, 0);
        if (dir < 0)
            moved.SetFirst();
        else
            moved.SetLast();
    }

    void TurnInTime()
    {
        _currTimeDelta += Time.Delta;
        if (_currTimeDelta <= mLoopSpaceTime)
            return;
        _currTimeDelta = 0;
        var next = _index + (int)mLoopDirType;
        MoveToIndex(next >= CellCount ? 0 : next < 0 ? CellCount - 1 : next);
    }

    void TellIndex()
    {
        var passed = (int)(Place(_header!) / (Along(Step) - 1)); // allows for rounding errors
        _index = passed > 0 ? CellCount - passed : -passed;
        if (_index == _preIndex)
            return;
        _preIndex = _index;
        _onIndexChange?.Invoke(_index);
    }

    void SetOut(Vector2 way) => (_isSnapping, _currentPos, _currentStep) = (true, way, 0);

    void Rest() => (_isSnapping, _currentPos, _currentStep) = (false, Vector2.Zero, 0);

    void SetContentPosition(Vector2 move)
    {
        for (var i = 0; i < CellCount; i++)
            Node.Child(i).LocalPosition += new Vector3(move, 0);
    }

    float Place(Node page) => Along(page.LocalPosition.AsVector2());

    float Along(Vector2 value) => Vector2.Dot(value, Direction);
}
