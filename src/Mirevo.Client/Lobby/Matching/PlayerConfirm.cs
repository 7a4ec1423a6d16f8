namespace Mirevo.Client.Lobby;

/// <summary>A player of a match that was found and waits for everybody's consent.</summary>
public class PlayerConfirm
{
    public uint index;
    public bool isMySelf;
    public PVPMODE mode;
    public PlayerConfirmInfo playerConfirmInfo = new();

    public static PlayerConfirm Creat(uint index, PVPMODE mode, PlayerConfirmInfo info) =>
        new() { index = index, isMySelf = SelfPlayerInfo.IsSelf(info.PlayerId), mode = mode, playerConfirmInfo = info };
}
