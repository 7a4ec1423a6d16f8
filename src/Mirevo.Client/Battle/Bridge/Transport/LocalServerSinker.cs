namespace Mirevo.Client.Battle;

/// <summary>Hears the server in the same process: takes its messages to the battle core and gives it its files.</summary>
public static class LocalServerSinker
{
    const string Folder = "Config/battleConfig/";

    static readonly List<server_data_buf> _loadedMemory = [];

    static readonly ILocalServerCallbackSlots _slots = new()
    {
        OnLocalGameReady = _ => OnLocalGameReady(),
        OnMessage = (_, data) => OnMessage(new client_data_buf(data, false)),
        OnErrorMessage = (_, gameIdx, message) => Log.Error($"local server error log {{gameIdx: {gameIdx} msg: {message}}}"),
        loadEngineFile = (_, file) => Load(file),
    };

    public static void Connect(nint callback) => _slots.Connect(callback);

    static void OnMessage(client_data_buf data)
    {
        if (BattleWorld.instance?.cppCoreDefine?.clientCore is { swigCPtr: not 0 } core)
            core.onMessage(data);
    }

    static void OnLocalGameReady()
    {
        BattleWorld.loadInfoProgressEvent?.Invoke(.2f, false, false);
        foreach (var file in _loadedMemory)
            file.Dispose();
        _loadedMemory.Clear();
    }

    /// <summary>The file lives until the server is ready.</summary>
    static nint Load(string file)
    {
        var bytes = Utility.ReadStreamingAssetsBytes(Folder + file.Replace("datas/", ""));
        if (bytes is null)
            return 0;
        var buffer = BattleCPPHelper.CreateServerDataBuff(bytes);
        _loadedMemory.Add(buffer);
        return buffer.swigCPtr;
    }
}
