using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>The client core's free functions: making and removing a core, and questions about the rules.</summary>
static unsafe partial class MVClientExporterModule
{
    const int Version = 1;

    public static int ClientVertion() => Version;

    public static NativeIClientCallback* createClientCallback(int gameIdx, NativeDataCallback* _data_callback)
    {
        var core = (NativeIClientCallback*)NativeTypes.IClientCallback.New();
        core->target = new(new ClientCore(_data_callback));
        return core;
    }

    public static void removClientCallback(NativeIClientCallback* callback)
    {
        if (callback == null)
            return;
        callback->target.Release();
        NativeTypes.IClientCallback.Delete(callback);
    }

    /// <summary>What stands behind a game presentation that the client makes.</summary>
    public static MatchPresentation GamePresentation(NativeGamePresentation* shown) => new(shown);
}
