using System.Text;
using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>The local server's free functions.</summary>
static unsafe class LocalServerExporterModule
{
    static string _root = "datas/";

    /// <summary>Makes a server for one client that plays the first seat; the computer plays the others.</summary>
    /// <returns>Null when the mode's file or the battle tables cannot be had. The client hears why.</returns>
    public static NativeILocalServer* createLocalServer(
        NativeILocalServerCallback* callback, int player_num, int judgment_num, int GameMode, string? luaMode,
        int ResourceHandle, bool cheat_code_on, NativeList<int>* player_money, int init_jackpot)
    {
        ListOperations.NotNull(callback, nameof(callback));
        ArgumentOutOfRangeException.ThrowIfLessThan(player_num, 1);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(player_num, 8);
        ArgumentOutOfRangeException.ThrowIfNegative(judgment_num);

        MatchHost host;
        try
        {
            var setup = new MatchSetup
            {
                Rules = LoadMode(callback, ModeFiles.Of((GameMode)GameMode)),
                Seed = MatchEnvironment.Seed(),
                Seats = [.. Enumerable.Range(0, player_num).Select(index => NewSeat(index, player_money))],
                Referees = judgment_num,
                CheatsOn = cheat_code_on,
                CustomRoom = true,
                GambleScript = luaMode ?? "",
                InitialJackpot = init_jackpot,
            };
            host = new(LoadedContent.Of(ResourceHandle), setup, oneClient: true);
        }
        catch (Exception error) when (error is InvalidDataException or ArgumentException)
        {
            // The client does not ask for pending errors here.
            callback->OnErrorMessage(0, error.Message);
            return null;
        }

        var server = (NativeILocalServer*)NativeTypes.ILocalServer.New();
        server->target = new(new LocalServer(callback, host));
        return server;
    }

    public static void removeLocalServer(NativeILocalServer* target)
    {
        if (target == null)
            return;
        target->target.Release();
        NativeTypes.ILocalServer.Delete(target);
    }

    /// <summary>Where the files lie that a server asks its client for.</summary>
    public static void setResourceRoot(string? root) => LocalServerExporterModule._root = root ?? "";

    /// <summary>Scripts come with the call that makes a server; none is read from a file.</summary>
    public static void setLuaResourceRoot(string? root)
    {
    }

    public static void addEngineCallback(nint callback) => LocalServerExporterModuleExports.port.SetLog(callback);

    /// <summary>The tables come from the config store; these are only checked to be there.</summary>
    public static void reg_data(NativeList<byte>* con_d, NativeList<byte>* guild_con_d, NativeList<byte>* duo_con_d)
    {
        ListOperations.NotNull(con_d, nameof(con_d));
        ListOperations.NotNull(guild_con_d, nameof(guild_con_d));
        ListOperations.NotNull(duo_con_d, nameof(duo_con_d));
    }

    static ModeRules LoadMode(NativeILocalServerCallback* callback, string name)
    {
        var file = callback->loadEngineFile(_root + name);
        if (file == null || file->Count == 0)
            throw new InvalidDataException($"The battle mode file {name} is missing; build the content again.");
        return ModeRules.Parse(Encoding.UTF8.GetString(file->Items));
    }

    static Seat NewSeat(int index, NativeList<int>* money) => new()
    {
        Uid = index == 0 ? "local" : "",
        Team = index / 2,
        Tokens = money != null && index < money->Count ? (*money)[index] : 0,
    };
}
