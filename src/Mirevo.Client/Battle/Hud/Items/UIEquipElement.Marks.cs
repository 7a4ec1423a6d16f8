namespace Mirevo.Client.Battle;

/// <summary>
/// What the marks around an item say. What can be made hides the weaker marks: that the player has it, and that it is a part of something.
/// </summary>
public partial class UIEquipElement
{
    /// <summary>The player has chosen it.</summary>
    [Optional] public Node? Image_SelectOutLine;

    /// <summary>It can be made now.</summary>
    [Optional] public Node? Image_CanComposeOutLine;

    /// <summary>Something can be made with it now.</summary>
    [Optional] public Node? Image_Outline;

    /// <summary>The player has it.</summary>
    [Optional] public Node? Image_Have;

    /// <summary>In recipes: it can be made in the warehouse, or on a piece.</summary>
    [Optional] public Node? ComposeTipPoint, Image_Left, Image_Right;

    /// <summary>In the recipes of a gift: the player has the part; all parts are there.</summary>
    [Optional] public Node? ImgOwnedFlag, ImgComposeEnableFlag;

    bool _isSelect, _isCompose, _isHave, _isUpgrade;

    /// <summary>Where the item can be made now.</summary>
    [Flags]
    public enum ComposeType
    {
        None,
        InWaveHouse = 1,

        /// <summary>With what a piece wears that isn't explained at the moment.</summary>
        InChessmanNoShow = 2,

        /// <summary>With what the piece wears that is explained.</summary>
        InChessmanShow = 4,
    }

    public ComposeType CurComposeType { get; set; }

    /// <summary>Takes the place of the rim of what can be made.</summary>
    public bool IsSelect
    {
        get => _isSelect;
        set
        {
            _isSelect = value;
            ShowMarks();
        }
    }

    public bool IsCompose
    {
        get => _isCompose;
        set
        {
            _isCompose = value;
            FreshComposeTip();
            ShowMarks();
        }
    }

    public bool IsHave
    {
        get => _isHave;
        set
        {
            _isHave = value;
            ShowMarks();
        }
    }

    public bool IsUpgrade
    {
        get => _isUpgrade;
        set
        {
            _isUpgrade = value;
            ShowMarks();
        }
    }

    /// <summary>Finds out where the item can be made.</summary>
    public void FreshComposeType()
    {
        CurComposeType = ComposeType.None;
        if (!EquipSrc.IsValid || !_isCompose || !BattleLogicHelper.MayAct)
            return;
        var house = BattleLogicHelper.LockPlayer!.playerCPPCore.bag_items;
        if (EquipHelper.GetCanComposeEquipments(house).Contains(EquipSrc.Id))
            CurComposeType = ComposeType.InWaveHouse;
        var pieces = EquipHelper.FindPiecesToCompose(EquipSrc.Id);
        if (pieces.Count > 0)
            CurComposeType |= pieces.Contains(UIEquipComposeTreePanel.ShownPiece)
                ? ComposeType.InChessmanShow : ComposeType.InChessmanNoShow;
    }

    /// <summary>Only recipes tell where.</summary>
    public void FreshComposeTip()
    {
        if (!_isCompose || UIEquipComposeTreePanel.Instance is not { IsOpen: true })
            return;
        FreshComposeType();
        Image_Left?.SetActive(CurComposeType.HasFlag(ComposeType.InWaveHouse));
        Image_Right?.SetActive((CurComposeType & (ComposeType.InChessmanNoShow | ComposeType.InChessmanShow)) != 0);
    }

    public void CheckEquipTipState()
    {
        if (EquipSrc.CurState is EquipSource.State.InWarehouse or EquipSource.State.InChessman or EquipSource.State.InRecommend)
            CheckEquipCanUpgrade();
    }

    /// <summary>Marks an item of the player that is a part of something that can be made now.</summary>
    public void CheckEquipCanUpgrade()
    {
        var id = EquipSrc.Id;
        IsUpgrade = UIBattleEquipPanel.HasInstance && UIBattleHelper.CheckEquipBelongToLockPlayer(EquipSrc)
            && UIBattleEquipPanel.Instance.CurCanComposeEquipList.Exists(result => EquipRows.GetSrcEquipemnts(result).Contains(id));
    }

    void ClearMarks()
    {
        (_isSelect, _isCompose, _isUpgrade, _isHave, CurComposeType) = (false, false, false, false, ComposeType.None);
        ShowMarks();
        ImgOwnedFlag?.SetActive(false);
        ImgComposeEnableFlag?.SetActive(false);
        IsMissing = false;
    }

    void ShowMarks()
    {
        var isCompose = _isCompose && BattleLogicHelper.MayAct;
        Image_SelectOutLine?.SetActive(_isSelect);
        Image_CanComposeOutLine?.SetActive(isCompose && !_isSelect);
        ComposeTipPoint?.SetActive(isCompose);
        Image_Have?.SetActive(_isHave && !isCompose);
        Image_Outline?.SetActive(_isUpgrade && !isCompose && BattleLogicHelper.MayAct);
    }
}
