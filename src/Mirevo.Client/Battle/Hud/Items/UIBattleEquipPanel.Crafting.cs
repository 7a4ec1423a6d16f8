namespace Mirevo.Client.Battle;

public partial class UIBattleEquipPanel
{
    /// <summary>Says what is new, beside the button.</summary>
    public Node Rect_EquipTip;
    public Text Text_EquipTip;

    /// <summary>What the player can make now, from the warehouse alone or together with what one piece wears.</summary>
    public readonly List<uint> CurCanComposeEquipList = [];

    /// <summary>The same for the local player, who looked at it last.</summary>
    readonly List<uint> _hostComposeEquip = [];

    EquipHelper.HelperParamter _items;

    bool _isComposeTip, _isNewEquipTip, _isShowDragComposeTip, _isShowTreeComposeTip;

    /// <summary>What can be made has changed since the player looked. Hides the news of new items.</summary>
    public bool IsComposeTip
    {
        get => _isComposeTip;
        set
        {
            _isComposeTip = value && BattleLogicHelper.MayAct;
            ShowNews();
        }
    }

    public bool IsNewEquipTip
    {
        get => _isNewEquipTip;
        set
        {
            _isNewEquipTip = value && !IsOpen && BattleLogicHelper.MayAct;
            ShowNews();
        }
    }

    /// <summary>Marks the pieces on which the item of the recipes can be made.</summary>
    public bool IsShowTreeComposeTip
    {
        get => _isShowTreeComposeTip;
        set
        {
            if (!value && !_isShowTreeComposeTip)
                return;
            _isShowTreeComposeTip = value;
            FreshGuides();
        }
    }

    /// <summary>Marks the pieces on which the chosen item completes something.</summary>
    public bool IsShowDragComposeTip
    {
        get => _isShowDragComposeTip;
        set
        {
            if (value == _isShowDragComposeTip)
                return;
            _isShowDragComposeTip = value;
            FreshGuides();
        }
    }

    public void FreshCanComposeEquip()
    {
        CurCanComposeEquipList.Clear();
        CurCanComposeEquipList.AddRange(EquipHelper.GetCanComposeEquipments(Player!.playerCPPCore.bag_items));
        foreach (var piece in UIBattleHelper.GetOwnPieces())
            if (piece.hasEquipments)
                foreach (var id in GetChessmanCanComposeList(piece))
                    if (!CurCanComposeEquipList.Contains(id))
                        CurCanComposeEquipList.Add(id);
        FreshEquipDependentView();
    }

    /// <summary>What can be made of the warehouse together with what a piece wears.</summary>
    public uint[] GetChessmanCanComposeList(UIChessData piece)
    {
        var items = _items.equips;
        items.AddRange(Player!.playerCPPCore.bag_items);
        if (piece.hasEquipments)
            foreach (var item in piece.CharacterData.equips)
                if (item.equip_handle != 0)
                    items.Add(item);
        return EquipHelper.GetCanComposeEquipments(items);
    }

    /// <summary>Other panels that show items follow.</summary>
    public void FreshEquipDependentView()
    {
        if (UIEquipComposeTreePanel.HasInstance)
            UIEquipComposeTreePanel.Instance.FreshView(false);
        if (BattleHeroTipElement.HasInstance)
            BattleHeroTipElement.Instance.FreshEquip();
    }

    /// <summary>Tells that something else can be made, until the player has looked.</summary>
    public void FreshCanComposeTip()
    {
        if (BattleLogicHelper.MayAct && CurCanComposeEquipList.Count == 0)
            _hostComposeEquip.Clear();
        if (Player!.playerCPPCore.bag_items.Count == 0)
            IsNewEquipTip = false;
        if (IsOpen || !BattleLogicHelper.MayAct || CurCanComposeEquipList.Count == 0 || Player!.playerCPPCore.bag_items.Count == 0)
            IsComposeTip = false;
        else if (!CurCanComposeEquipList.SequenceEqual(_hostComposeEquip))
            IsComposeTip = true;
    }

    void RememberSeen()
    {
        _hostComposeEquip.Clear();
        _hostComposeEquip.AddRange(CurCanComposeEquipList);
        IsNewEquipTip = IsComposeTip = false;
    }

    /// <summary>Gifts lie over the place of the news.</summary>
    internal void ShowNews()
    {
        var isShown = (_isComposeTip || _isNewEquipTip) && UIRoundSelectEquipPanel.Instance is not { IsOpen: true };
        Rect_EquipTip.SetActive(isShown);
        if (isShown)
            Text_EquipTip.Content = Localization.GetText(_isComposeTip ? "Battle_Equip_Compose" : "Battle_Equip_NewEquip");
    }

    void FreshGuides()
    {
        if (!UIBubbleTips.HasInstance)
            return;
        UIBubbleTips.Instance.ClearCreatBubbleTip(BubbleTipType.EquipGuideCompose);
        if (_isShowDragComposeTip)
        {
            foreach (var piece in UIBattleHelper.GetOwnPieces())
                if (piece.hasEquipments && piece.sourceEntity != CurSelectEquip.ChessEntity
                    && EquipHelper.CompletedBy(CurSelectEquip, piece.CharacterData.equips) != 0)
                    CreatEquipGuideComposeTip(piece);
        }
        else if (_isShowTreeComposeTip && UIEquipComposeTreePanel.HasInstance)
            foreach (var piece in UIEquipComposeTreePanel.Instance.CurComposeChessmans)
                CreatEquipGuideComposeTip(piece);
    }

    /// <summary>Marks a piece.</summary>
    public static void CreatEquipGuideComposeTip(UIChessData piece)
    {
        if (UIBattleHelper.StandOf(piece) is not { } target)
            return;
        UIBubbleTips.Instance.CreatBubbleTip(BubbleTipType.EquipGuideCompose, new BubbleTipViewData(target, piece)
        {
            IsFollow = true,
            OffsetPos = piece.isInBoard ? new(0, -30, 0) : default,
            OverrideOrder = BubbleTipViewData.OrderType.Scene,
        });
    }
}
