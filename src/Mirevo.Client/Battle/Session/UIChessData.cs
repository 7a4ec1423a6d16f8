using ChessInfo = Mirevo.Client.NativeBinding.ChessInfo;

namespace Mirevo.Client.Battle;

/// <summary>
/// A piece on a board or a bench, a fighter, the ghost of the next opponent's piece, or a place in a shop. It keeps only references, so
/// ask <see cref="IsNull"/> before you use one that was kept: pieces come and go. The default value means none.
/// </summary>
public partial struct UIChessData : IEquatable<UIChessData>
{
    const int Nobody = 8;

    /// <summary>The null entity for a place in a shop.</summary>
    public Entity sourceEntity;

    /// <summary>The piece in the battle core. An empty handle for all but pieces on boards and benches.</summary>
    public ChessPresentation chessPointer;

    /// <summary>Null for an empty place in a shop.</summary>
    public ChessCardRes? Res;

    // Counted from 1, so that the default value has none.
    int _player, _shop;
    readonly int _posX;

    /// <param name="chessHandle">Of a piece that exists.</param>
    public UIChessData(uint chessHandle) : this(ChessBridge.s_cache[ChessBridge.s_Handle2Chess[chessHandle]]) { }

    public UIChessData(int playerIndex, int shopIndex)
    {
        this.playerIndex = playerIndex;
        var card = BattleLogicHelper.PlayerList[playerIndex].playerCPPCore.shop_contents[shopIndex];
        if (card.id == 0)
            return;
        this.shopIndex = shopIndex;
        Res = BattleChessCardResManager.Instance.GetResById(card.id);
    }

    /// <summary>Number of the owner; -1 for none.</summary>
    public int playerIndex { readonly get => _player - 1; set => _player = value + 1; }

    /// <summary>Place in the shop; -1 for none.</summary>
    public int shopIndex { readonly get => _shop - 1; set => _shop = value + 1; }

    public readonly uint OwnerId => (uint)playerIndex;

    /// <summary>Also true for a piece that is gone.</summary>
    public readonly bool IsNull => Res is null || shopIndex == -1 && sourceEntity != default && !Entities.Exists(sourceEntity);

    public readonly bool IsNotNull => !IsNull;

    public readonly bool isInShop => playerIndex != -1 && shopIndex != -1;

    public readonly bool isInBoard => HasPiece && CharacterInfo.position == EChessPosition.ECP_Board;

    public readonly bool isInBag => HasPiece && CharacterInfo.position == EChessPosition.ECP_Bag;

    /// <summary>The copy of a piece that team mates share.</summary>
    public readonly bool isInShareSlot => TryGet<Chess>(sourceEntity, out var piece) && piece.isSharedPosition;

    /// <summary>The ghost of a piece of the next opponent.</summary>
    public readonly bool isForecast => Has<ForeastChess>(sourceEntity);

    /// <summary>A team mate has a copy.</summary>
    public readonly bool isShareSource => HasPiece && CharacterInfo.isShadowSrc;

    /// <summary>The copy on the team mate's side.</summary>
    public readonly bool isShareTarget => HasPiece && CharacterInfo.isShadowTarget;

    /// <summary>Not a piece of a board or a bench.</summary>
    public readonly bool isTempChess => !HasPiece;

    public readonly bool isHero => IsNotNull && Res!.SheetData.CheckNormalChess;

    /// <summary>Only for pieces on boards and benches.</summary>
    public readonly ChessInfo CharacterInfo => chessPointer.info;

    /// <summary>The piece with its items. An empty handle for a fighter or a ghost.</summary>
    public readonly ChessCharacter CharacterData =>
        HasPiece ? CharacterInfo.character
            : playerIndex is < 0
            or Nobody || shopIndex < 0 ? default : BattleLogicHelper.PlayerList[playerIndex].playerCPPCore.shop_contents[shopIndex];

    /// <summary>Row of the figure; -1 for none.</summary>
    public readonly int chessInfoConfigIndex => BattleChessInfoConfigManager.instance?.FindIndexById(Res!.SheetData.id) ?? -1;

    /// <summary>Of a copy: the shared piece itself.</summary>
    public readonly UIChessData OrginData => new((uint)CharacterInfo.share_src_handle);

    /// <summary>Of a shared piece: its copy.</summary>
    public readonly UIChessData MirrorData => new((uint)CharacterInfo.share_target_hadnle);

    readonly bool HasPiece => chessPointer.swigCPtr != 0 && Entities.Exists(sourceEntity);

    static EntityManager Entities => BattleWorld.instance?.entityManager ?? World.Default!.Entities;

    public static bool operator ==(UIChessData rhs, UIChessData lhs) => rhs.Equals(lhs);

    public static bool operator !=(UIChessData rhs, UIChessData lhs) => !rhs.Equals(lhs);

    /// <summary>Whether a shop has this card.</summary>
    public static bool CheckContains(shop_array contents, int id)
    {
        for (int i = 0, count = contents.Count; i < count; i++)
            if (contents[i].id == id)
                return true;
        return false;
    }

    /// <summary>Whether one of these pieces is this card.</summary>
    public static bool CheckContains(ReadOnlySpan<Entity> contents, int id)
    {
        foreach (var entity in contents)
            if (new UIChessData(entity) is { HasPiece: true } piece && piece.CharacterInfo.character.id == id)
                return true;
        return false;
    }

    public readonly bool Equals(UIChessData other) =>
        sourceEntity == other.sourceEntity && Res == other.Res && shopIndex == other.shopIndex;

    public override readonly bool Equals(object? obj) => obj is UIChessData other && Equals(other);

    public override readonly int GetHashCode() => sourceEntity != default ? sourceEntity.Index : Res?.GetHashCode() ?? shopIndex;

    static bool Has<T>(Entity entity) => entity != default && Entities.Has<T>(entity);

    static bool TryGet<T>(Entity entity, out T value) where T : struct
    {
        value = default;
        return entity != default && Entities.TryGet(entity, out value);
    }
}
