using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>The local server's free functions.</summary>
static unsafe class LocalServerExporterModule
{
    public static NativeILocalServer* createLocalServer(NativeILocalServerCallback* callback, int player_num, int judgment_num, int GameMode, string? luaMode,
        int ResourceHandle, bool cheat_code_on, NativeList<int>* player_money, int init_jackpot) => throw new NotImplementedException();

    public static void removeLocalServer(NativeILocalServer* target) {}
    public static void setResourceRoot(string? root) {}
    public static void setLuaResourceRoot(string? root) {}
    public static void addEngineCallback(nint callback) {}
    public static void reg_data(NativeList<byte>* con_d, NativeList<byte>* guild_con_d, NativeList<byte>* duo_con_d) {}
}
