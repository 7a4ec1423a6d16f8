namespace Mirevo.Client.Battle;

public partial struct PlayerDataUpdateEvent
{
    public enum OperateType { None, Add, Remove }

    public enum Type
    {
        None,
        Shop,
        ShopFresh,
        ShopAutoFresh,
        /// <summary>A piece of the bench came, went or changed.</summary>
        Formation_Hand,
        Formation_Share,
        /// <summary>A piece of the board came, went or changed.</summary>
        Formation_Battle,
        /// <summary>A fighter came or went.</summary>
        BattleState_Battle,
        Sell,
        Buy,
        BattleCardChange,
        HandCardChange,
        ShareCardChange,
        Trust,
        AutoSendChessToBattle,
        AutoAssembleChess,
        Giveup,
        TeamGiveup,
        /// <summary>The player has left before the end.</summary>
        Escape,
        Hp,
        Level,
        Exp,
        Gold,
        Rank,
        EquipDrop,
        EquipPick,
        EquipChange,
        /// <summary>There are new items to choose from.</summary>
        EquipSelectFresh,
        EquipInherit,
        EquipCompose,
        /// <summary>The synergies have been worked out anew.</summary>
        Identity,
        Online,
        AddShareCard,
        RemoveShareCard,
        GiveCard,
        /// <summary>The player has given an item to the team mate. The handle is the item's id.</summary>
        GiveEquip,
        AskCard,
        PlayerHit,
        /// <summary>Somebody has ended the player's winning streak.</summary>
        CutWin,
        Death,
    }
}
