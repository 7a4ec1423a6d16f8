namespace Mirevo.Client.Battle;

/// <summary>The running match: its data, its systems, and the way to the battle core.</summary>
public sealed partial class BattleWorld
{
    const int CullableThings = 512;

    static List<EntitySystem>? _battleSystems;

    BattleContextData _data;
    BattleClientData _clientData;

    /// <param name="progress">From 0 to 1.</param>
    /// <param name="isComplete">The match can be shown.</param>
    /// <param name="isPlayerReady">All players can send their wishes.</param>
    public delegate void OnLoadInfoProgress(float progress, bool isComplete, bool isPlayerReady);

    public delegate void OnDiposeComplete();

    /// <summary>How far the loading of the match is.</summary>
    public static OnLoadInfoProgress? loadInfoProgressEvent { get; set; }

    /// <summary>Called once a match has been cleared up. Only then may the next one begin.</summary>
    public static OnDiposeComplete? disposeCompleteEvent { get; set; }

    /// <summary>Null if there is no match.</summary>
    public static BattleWorld? instance { get; private set; }

    /// <summary>A match is being cleared up, or has been.</summary>
    public static bool s_isDispose { get; private set; }

    public ref BattleContextData battleData => ref _data;

    public ref BattleClientData battleClientData => ref _clientData;

    public CorManager worldObject { get; private set; }

    public CPPBridgeContextLogic? cppCoreDefine { get; private set; }

    public EntityManager entityManager { get; private set; }

    public BattleEnterGroupEndOfFrame enterGroupCommandSystem { get; private set; }

    /// <summary>Plays the fights.</summary>
    public BattleCommandSystem commandSystem { get; private set; }

    /// <summary>Finds pieces for windows.</summary>
    public BattleMiddlewareDataSystem uiDataSystem { get; private set; }

    public BattleBindPerformerSystem bindEffectSystem { get; private set; }

    public BattleGroundItemSystem groundItemSystem { get; private set; }

    public BattleAreaPerformerVisbleSystem visibleSystem { get; private set; }

    public BattleChessVisibleSystem chessVisibleSystem { get; private set; }

    /// <summary>Set in matches in pairs.</summary>
    public bool isEnableCullGroup { get; set; }

    /// <summary>Begins a match. While one runs, returns that one.</summary>
    /// <param name="isCreateFrameProcessor">False if <see cref="SetNetFrameProcessor"/> follows.</param>
    public static BattleWorld Create(bool isOfflineModel, BattleCreateInfo createInfo, bool isCreateFrameProcessor)
    {
        if (instance is not null)
            return instance;
        var world = new BattleWorld();
        world.Init(isOfflineModel);
        EnableSystems();
        instance = world;
        world.OnCreateWorldEnd(createInfo, isCreateFrameProcessor);
        return world;
    }

    /// <summary>A match without players, for things that need its systems.</summary>
    public static BattleWorld Create()
    {
        var world = new BattleWorld();
        world.Init(isOfflineModel: true);
        EnableSystems();
        instance = world;
        world.GetSystems();
        world._clientData.CreateOffsetMap();
        return world;
    }

    /// <summary>For matches that go on after a lost connection.</summary>
    public void SetNetFrameProcessor(NetFrameProcessor processor) => cppCoreDefine?.SetNetFrameProcessor(processor);

    static void EnableSystems()
    {
        if (_battleSystems is not null)
        {
            foreach (var system in _battleSystems)
                system.Enabled = true;
            return;
        }
        var world = World.Default!;
        _battleSystems = [.. TypeSearch.Marked(typeof(BattleSystemAttribute), typeof(BattleWorld).Assembly)
            .Where(type => type.IsDefined(typeof(BattleSystemAttribute), inherit: false)).Select(world.GetOrCreate)];
        foreach (var system in _battleSystems)
            world.Place(system);
        world.Sort();
        var shared = world.Entities.Create(world.Entities.GetArchetype(ComponentType.Of<SingleTonEntity>(),
            ComponentType.Of<PlayShowUpAudio>(), ComponentType.Of<GlobalCullConfig>()));
        world.Entities.Write<GlobalCullConfig>(shared).maxCount = CullableThings;
    }

    void Init(bool isOfflineModel)
    {
        s_isDispose = false;
        _data.batteEventQueue = new BattleEventQueue();
        _clientData.isChangeScene = GameSettings.Instance.AutoSwitchScene;
        _clientData.isOnlineMode = !isOfflineModel;
        _clientData.selfPlayer = -1;
        worldObject = new Node("BattleWorld").Add<CorManager>();
        worldObject.Ended = EndWithProgram;
        cppCoreDefine = new CPPBridgeContextLogic();
    }

    void GetSystems()
    {
        var world = World.Default!;
        entityManager = world.Entities;
        enterGroupCommandSystem = world.GetOrCreate<BattleEnterGroupEndOfFrame>();
        commandSystem = world.GetOrCreate<BattleCommandSystem>();
        uiDataSystem = world.GetOrCreate<BattleMiddlewareDataSystem>();
        bindEffectSystem = world.GetOrCreate<BattleBindPerformerSystem>();
        groundItemSystem = world.GetOrCreate<BattleGroundItemSystem>();
        visibleSystem = world.GetOrCreate<BattleAreaPerformerVisbleSystem>();
        chessVisibleSystem = world.GetOrCreate<BattleChessVisibleSystem>();
    }

    void OnCreateWorldEnd(BattleCreateInfo info, bool isCreateProcessor)
    {
        GetSystems();
        BattleEventChessPlayerBridgeMgr.CreateInstance();
        BattleEventFilterMgr.Instance.InitializeListener();
        if (isCreateProcessor)
            cppCoreDefine!.CreateFrameProcessor(info);
        LoadInfo(info);
    }

    void LoadInfo(BattleCreateInfo info)
    {
        _data.CreateInfo = info;
        _data.battlePlayerList = info.PlayerList;
        _clientData.selfPlayer = (int)(info.PlayerList.Find(player => player.UserId == info.HostPlayerId)?.id ?? uint.MaxValue);
        DebugLogger.LogError("LoadInfo selfPlayer: " + _clientData.selfPlayer);
        cppCoreDefine!.CreateClientCore(info.gameIndex);
    }
}
