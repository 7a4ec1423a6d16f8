namespace Mirevo.Client.Battle;

/// <summary>A place on the bench, or beside the board where team mates share and give, with the piece on it.</summary>
[ResourceConfig("UI/Templates/Battle/Common/Templates/HeroCardElement")]
public partial class HeroCardElement : Component
{
    static readonly Vector3 _shareSize = new(1, 0, 1), _handCenter = new(0, 0, .25f), _handSize = new(1.06f, 0, 1.5f);

    public BoxCollider Collider;

    /// <summary>The piece can be combined now.</summary>
    [Optional] public Node? Fx_CanStar;

    /// <summary>Empty for a free place.</summary>
    [NotAuthored] public UIChessData Data;
    [NotAuthored] public EGridType GridType;

    UIChessmanMountElement? _mountView;
    BoxCollider? _body;
    bool _isCanStarUp, _isCanStarUpBySkillEffect;

    public enum EGridType { Hand, Share, Give }

    /// <summary>Place in its row.</summary>
    public int Index { get; private set; }

    /// <summary>Number of the player whose place it is.</summary>
    public uint OwnId { get; private set; }

    public bool IsCanStarUp
    {
        get => _isCanStarUp;
        set
        {
            if (value && !BattleLogicHelper.MayAct)
                return;
            _isCanStarUp = value;
            if (!_isCanStarUpBySkillEffect)
                Fx_CanStar?.SetActive(value);
        }
    }

    /// <summary>The card in the hand could upgrade this piece. That has a glow of its own.</summary>
    public bool IsCanStarUpBySkillEffect
    {
        get => _isCanStarUpBySkillEffect;
        set
        {
            if (value && !BattleLogicHelper.MayAct)
                return;
            _isCanStarUpBySkillEffect = value;
            Fx_CanStar?.SetActive(!value && _isCanStarUp);
        }
    }

    /// <summary>What floats above the piece. Null for a free place.</summary>
    public UIChessmanMountElement? MountView
    {
        get
        {
            if (Data.IsNull)
                return null;
            if (_mountView?.MountData?.GetCardData() != Data)
                _mountView = UIChessmanInfoShowPresenter.Instance?.GetMountView(Data);
            return _mountView;
        }
    }

    public void Install(int index, EGridType tp)
    {
        (Index, GridType) = (index, tp);
        if (tp == EGridType.Hand)
            (Collider.Center, Collider.Size) = (_handCenter, _handSize);
        else if (tp == EGridType.Share)
            (Collider.Center, Collider.Size) = (Vector3.Zero, _shareSize);
        (_body ??= SceneTemplatesArea.NewBody(Node)).Enabled = false;
    }

    public void SetOwnId(uint id) => OwnId = id;

    public void FreshView(UIChessData data)
    {
        if (data.IsNotNull && data == Data)
            return;
        ClearView();
        Data = data;
    }

    public void ClearView()
    {
        Data = default;
        IsCanStarUp = false;
    }
}
