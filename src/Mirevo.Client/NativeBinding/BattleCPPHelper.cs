namespace Mirevo.Client.NativeBinding;

/// <summary>Makes objects of the battle core.</summary>
public static class BattleCPPHelper
{
    /// <summary>Yours: dispose of it, like the next one.</summary>
    public static byte_buf CreateByteBuff(ReadOnlySpan<byte> data)
    {
        var buffer = new byte_buf(data.Length);
        foreach (var value in data)
            buffer.Add(value);
        return buffer;
    }

    public static server_data_buf CreateServerDataBuff(ReadOnlySpan<byte> data)
    {
        var buffer = new server_data_buf(data.Length);
        foreach (var value in data)
            buffer.Add(value);
        return buffer;
    }

    /// <summary>Plays a fight.</summary>
    /// <param name="replays">What the server has sent of it.</param>
    public static IBattleMiddleware CreateVideoPlayer(nint replays, IBattleFactory factory)
    {
        var player = new IBattleMiddleware(MVBattleExporterNative.createBattleMiddleware(replays, factory.swigCPtr), false);
        MVBattleExporterNative.SWIGPendingException.Check();
        return player;
    }

    public static ILocalServer CreateLocalServer(
        ILocalServerCallback sinker, int player_num, int judge_num, EMVGameMode GameMode, bool cheat_code_on,
        int_vec_local player_money, int ticket_value) =>
        CreateLocalServerFobbleMode(sinker, player_num, judge_num, GameMode, "test", cheat_code_on, player_money, ticket_value);

    /// <param name="lua">Rules of a match for beans.</param>
    /// <returns>An empty handle if the server can't be made. The sinker has heard why.</returns>
    public static ILocalServer CreateLocalServerFobbleMode(
        ILocalServerCallback sinker, int player_num, int judge_num, EMVGameMode GameMode, string lua, bool cheat_code_on,
        int_vec_local player_money, int ticket_value) =>
        new(LocalServerExporterNative.createLocalServer(sinker.swigCPtr, player_num, judge_num, (int)GameMode, lua,
            ConfigManagerProcessor.s_ResourceHandle,
            cheat_code_on, player_money.swigCPtr, ticket_value), false);
}
