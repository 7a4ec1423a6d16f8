namespace Mirevo.Client.Battle;

public partial class BattleHeroTipElement
{
    const float LargestPlace = 70, PlaceGap = 8;

    /// <summary>What the piece wears, and its free places.</summary>
    public GridLayout EquipGridPoint;

    /// <summary>Items that suit the piece.</summary>
    public BattleHeroTipEquipRecommend EquipRecommend;

    /// <summary>Played when an item is put on here.</summary>
    [Optional] public Node? FX_Action;

    /// <summary>The item of the open recipe can be made on this piece.</summary>
    public Node Image_ComposeTip;

    readonly List<UIEquipElement> _equipList = [];

    UIBattleEquipDragHandler _dragHandler;

    /// <summary>An item of the piece hangs on the pointer.</summary>
    public bool IsDragEquip => _dragHandler is { IsDragging: true };

    /// <summary>The piece wears something else now.</summary>
    public void FreshEquip()
    {
        if (CardShowData is not { ChessData.IsNotNull: true } shown)
            return;
        _isChanged = true;
        var piece = shown.ChessData;
        var worn = piece.CharacterData;
        var temporary = worn.swigCPtr == 0 ? piece.tempEquipIDs ?? [] : [];
        var places = shown.IsHero ? BattleLogicHelper.ModeCfg.Common.Chess.ChessMaxEquipNums : 0;
        var count = Math.Max(places, worn.swigCPtr == 0 ? temporary.Length : CountOf(worn.equips));
        MakePlaces(count);
        for (var i = 0; i < _equipList.Count; i++)
        {
            var item = i >= count ? default
                : worn.swigCPtr != 0
                ? i < worn.equips.Count ? new EquipSource(worn.equips[i], EquipSource.State.InChessman, piece.sourceEntity) : default
                : i < temporary.Length ? new EquipSource((uint)temporary[i], EquipSource.State.InChessman,
                    piece.sourceEntity) { isTemp = true } : default;
            _equipList[i].ClearView();
            _equipList[i].FreshView(item);
            _equipList[i].Node.SetActive(i < count);
        }
    }

    /// <summary>The item has found its place.</summary>
    public void PlayerActionEffect()
    {
        FX_Action?.SetActive(false);
        FX_Action?.SetActive(true);
    }

    /// <summary>Up to the last one that is taken.</summary>
    static int CountOf(character_equips worn)
    {
        var count = worn.Count;
        while (count > 0 && worn[count - 1].equip_handle == 0)
            count--;
        return count;
    }

    void MakePlaces(int count)
    {
        while (_equipList.Count < count && UIBattleHelper.CreatEquipElement(default) is { } place)
        {
            place.Node.ResetTransfrom(EquipGridPoint.Node);
            _equipList.Add(place);
        }
        var size = MathF.Min(LargestPlace, (EquipGridPoint.RectNode.Size.X + PlaceGap) / Math.Max(1, count) - PlaceGap);
        EquipGridPoint.CellSize = new(size, size);
    }

    /// <summary>Items that do something rest afterwards.</summary>
    void ShowResting(UIChessData piece)
    {
        var isFighting = piece.CheckBattleCharacter(out var fighter);
        for (var i = 0; i < _equipList.Count; i++)
        {
            var pause = isFighting && _equipList[i].EquipSrc is { IsValid: true } item ? item.Res.SheetData.skill_cd : 0;
            _equipList[i].SetCooling(pause == 0 ? 0 : BattleCharacterBridge.GetCurrentEquipCD(fighter, i), pause);
        }
    }

    void DropPlaces()
    {
        foreach (var place in _equipList)
        {
            place.ClearView();
            SceneObjectPoolMgr.Recycle(place.Node);
        }
        _equipList.Clear();
    }
}
