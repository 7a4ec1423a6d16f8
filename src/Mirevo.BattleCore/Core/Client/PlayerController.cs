/*
 * Packs each call into one command request stamped with this controller's player index and hands
 * it to the shared client core. Nothing comes back to the caller. Two private helpers do the
 * packing: one for up to four integers, one for a list and an integer. Arguments are told apart
 * only by their position, so the order in each call is a contract with the code that carries the
 * command out.
 */
using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>Turns a player's wishes into requests. Whether they are granted shows in the match.</summary>
sealed unsafe class PlayerController(ClientCore core, int player) : IClientCallbackPlayerController
{
    public int getControllerIdx() => player;

    // Shop and money

    public void req_BuyExp() => Ask(CommandKind.BuyExperience);
    /// <summary>
    /// In an unchecked context the cast keeps the 32 bits, so a handle above int.MaxValue travels
    /// as a negative number: 4294967295 as -1. A cast back to uint restores it.
    /// </summary>
    public void req_BuyChess(uint handle) => Ask(CommandKind.BuyPiece, (int)handle);
    public void req_BuyChessIntoBag(uint handle, byte idx) => Ask(CommandKind.BuyPieceIntoBench, (int)handle, idx);
    public void req_BuyChessOntoMap(uint handle, byte x, byte y) => Ask(CommandKind.BuyPieceOntoBoard, (int)handle, x, y);
    public void req_SellChess(uint handle) => Ask(CommandKind.SellPiece, (int)handle);
    public void req_RefeshShop() => Ask(CommandKind.RefreshShop);
    public void req_RefeshShopWithMoney() => Ask(CommandKind.RefreshShopWithMoney);
    /// <summary>
    /// A command carries only integers besides its list, so switches travel as 1 for on and 0 for
    /// off.
    /// </summary>
    public void req_SetShopRefreshLock(bool isLock) => Ask(CommandKind.LockShop, isLock ? 1 : 0);
    public void req_Modify_Shop_Content(int idx, uint id) => Ask(CommandKind.ModifyShop, idx, (int)id);

    // Pieces

    public void req_MoveCharacterToMap(uint handle, byte x, byte y) => Ask(CommandKind.MovePieceToBoard, (int)handle, x, y);
    public void req_MoveCharacterToBag(uint handle, byte idx) => Ask(CommandKind.MovePieceToBench, (int)handle, idx);
    public void req_UpgradeChessCharacter(uint handle) => Ask(CommandKind.UpgradePiece, (int)handle);
    /// <summary>
    /// The index given here is only the command's argument; the request itself still goes out under
    /// this controller's own player.
    /// </summary>
    public void send_buildFormationEnd(int playerIdx) => Ask(CommandKind.EndBuildFormation, playerIdx);
    public void send_RecommendList(NativeList<int>* recommendList) => Ask(CommandKind.SendRecommendList, recommendList, 0);

    // Items

    public void req_PickItem(uint handle) => Ask(CommandKind.PickItem, (int)handle);
    public void req_UseEquipment(uint target_handle, uint equip_handle) =>
        Ask(CommandKind.UseEquipment, (int)target_handle, (int)equip_handle);

    public void req_TakeOffItem(int itemhandle) => Ask(CommandKind.TakeOffItem, itemhandle);
    public void req_transferItem(int itemhandle, int chshandle) => Ask(CommandKind.TransferItem, itemhandle, chshandle);
    public void req_ConsumeItem(int itemHandler) => Ask(CommandKind.ConsumeItem, itemHandler);
    public void req_PickNpickN(int round, uint idx) => Ask(CommandKind.PickOffer, round, (int)idx);

    /// <summary>
    /// The pointer cast reads the same four-byte elements as int without converting them. Handles 3
    /// and 5 for target 7 give a command with 7 as its first number and the list 3, 5.
    /// </summary>
    public void req_CraftItem(uint targetId, NativeList<uint>* handles) =>
        Ask(CommandKind.CraftItem, (NativeList<int>*)handles, (int)targetId);

    // Team

    public void req_SharedCharacter(uint handle, int idx) => Ask(CommandKind.SharePiece, (int)handle, idx);
    public void req_DisSharedCharacter(uint handle, int idx) => Ask(CommandKind.UnsharePiece, (int)handle, idx);
    public void req_TakeTeammateShareChess(uint handle, int idx) => Ask(CommandKind.TakeSharedPiece, (int)handle, idx);
    public void req_CancelTeamMateShareChess(uint handle) => Ask(CommandKind.CancelShare, (int)handle);
    public void req_RequestTeamMateChess(uint id) => Ask(CommandKind.RequestTeammatePiece, (int)id);
    public void req_GiveEquipToTeammate(uint handle) => Ask(CommandKind.GiveItemToTeammate, (int)handle);

    // Settings and the match itself

    public void req_SetAutoUpgrade(bool on) => Ask(CommandKind.SetAutoUpgrade, on ? 1 : 0);
    public void req_AutoFormationOn(bool onOff) => Ask(CommandKind.SetAutoFormation, onOff ? 1 : 0);
    public void req_TrustShip(bool onOff) => Ask(CommandKind.SetTrusteeship, onOff ? 1 : 0);
    public void req_Surrender(bool surrender) => Ask(CommandKind.Surrender, surrender ? 1 : 0);
    public void req_Suspend() => Ask(CommandKind.Suspend);
    public void req_Continue() => Ask(CommandKind.Continue);
    public void req_SetGuideStep(int step) => Ask(CommandKind.SetGuideStep, step);
    public void req_HeartBeat() => Ask(CommandKind.HeartBeat);
    /// <summary>
    /// The code must stay second: the match host looks for it in the command's B.
    /// </summary>
    public void req_CheatCode(int idx, int Code, int arg1, int arg2) => Ask(CommandKind.Cheat, idx, Code, arg1, arg2);

    public void Fault(Exception error) => core.Fault(error);

    public void Dispose()
    {
    }

    /// <summary>
    /// Arguments left out are sent as 0, so the receiver can't tell a missing one from a real zero.
    /// </summary>
    void Ask(CommandKind kind, int a = 0, int b = 0, int c = 0, int d = 0) =>
        core.Ask(new(RequestKind.Command, player, new(kind, a, b, c, d)));

    void Ask(CommandKind kind, NativeList<int>* list, int a)
    {
        // The check has to come before the list is dereferenced. ToArray then copies the elements,
        // so the request doesn't depend on native memory that the caller may change or release
        // afterwards.
        ListOperations.NotNull(list, nameof(list));
        core.Ask(new(RequestKind.Command, player, new(kind, a) { List = list->Items.ToArray() }));
    }
}
