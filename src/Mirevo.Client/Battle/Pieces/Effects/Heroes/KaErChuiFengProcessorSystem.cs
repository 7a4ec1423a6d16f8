namespace Mirevo.Client.Battle;

/// <summary>Lifts fighters into the air, keeps them there and lets them down again.</summary>
[BattleSystem]
[NoAutoCreate]
[RunAlways]
[RunIn(typeof(BattleInfoChangedGroup))]
[RunAfter(typeof(BattleMoveSystem))]
public sealed class KaErChuiFengProcessorSystem : EntitySystem
{
    const float Height = 1, LongestRise = .5f, RiseShare = .25f;

    readonly List<(Entity Fighter, int Row)> _lifted = [];
    readonly List<Entity> _released = [];
    Query _flying = null!;

    public static KaErChuiFengProcessorSystem? s_instance { get; private set; }

    /// <summary>On a fighter in the air.</summary>
    public struct ChuiFengData : IEntityData
    {
        /// <summary>Seconds of rising, hanging and falling, and those gone by.</summary>
        public float time0, time1, time2, currentTime;
    }

    /// <param name="configIndex">Row of the buff.</param>
    public void AddKaerBuffEntity(Entity entity, int configIndex) => _lifted.Add((entity, configIndex));

    public void AddRemoveKaerBuffEntity(Entity entity)
    {
        if (_lifted.FindIndex(lifted => lifted.Fighter == entity) is var waiting and >= 0)
            _lifted.RemoveAt(waiting);
        else
            _released.Add(entity);
    }

    /// <summary>The match is over.</summary>
    public void Clear()
    {
        _lifted.Clear();
        _released.Clear();
    }

    protected override void OnCreate()
    {
        s_instance = this;
        _flying = Find().With<ChuiFengData, Position>().Build();
    }

    protected override void OnUpdate()
    {
        foreach (var (fighter, row) in _lifted)
            if (Entities.Has<Position>(fighter))
                Entities.Add(fighter, TimesOf(row >= 0 ? BuffConfigManager.instance!.GetDataByIndex(row).duration : 0));
        _lifted.Clear();
        foreach (var chunk in _flying)
            Fly(chunk);
        foreach (var fighter in _released)
            if (Entities.Remove<ChuiFengData>(fighter) && Entities.Has<Position>(fighter))
                SetHeight(ref Entities.Write<Position>(fighter), 0);
        _released.Clear();
    }

    protected override void OnDestroy() => s_instance = null;

    /// <summary>Short ones end before the fall begins.</summary>
    static ChuiFengData TimesOf(float duration)
    {
        var rise = duration < 2 * LongestRise ? duration * RiseShare : LongestRise;
        return new ChuiFengData { time0 = rise, time1 = duration < 2 * LongestRise ? duration - rise : duration - 2 * rise, time2 = rise };
    }

    void Fly(in Chunk chunk)
    {
        var flights = chunk.Write<ChuiFengData>();
        var places = chunk.Write<Position>();
        for (var i = 0; i < flights.Length; i++)
        {
            ref var flight = ref flights[i];
            if (flight.currentTime > flight.time0 + flight.time1 + flight.time2)
                continue;
            flight.currentTime += DeltaTime;
            SetHeight(ref places[i], HeightOf(flight));
        }
    }

    static float HeightOf(in ChuiFengData flight)
    {
        var (left, fallen) = (flight.time0 - flight.currentTime, flight.currentTime - flight.time0 - flight.time1);
        if (left > 0)
            return Height * (1 - left * left / (flight.time0 * flight.time0));
        if (fallen <= 0)
            return Height;
        return fallen < flight.time2 ? Height * (1 - fallen * fallen / (flight.time2 * flight.time2)) : 0;
    }

    static void SetHeight(ref Position place, float height)
    {
        place.position.Y = height;
        place.version++;
    }
}
