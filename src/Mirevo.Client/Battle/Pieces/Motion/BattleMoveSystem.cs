namespace Mirevo.Client.Battle;

/// <summary>Moves the things of a battle: straight, in jumps, along arcs and in hops.</summary>
[BattleSystem]
[NoAutoCreate]
[RunIn(typeof(BattleInfoChangedGroup))]
public sealed class BattleMoveSystem : EntitySystem
{
    /// <summary>Half of what a jumping piece falls, in cells per second squared.</summary>
    const float JumpFall = 20;

    const int Waiting = -1, Rising = 0, Falling = 1;

    Query _moving = null!, _flying = null!, _hopping = null!;
    BattleInfoChangedEndOfFrame _commands = null!;

    protected override void OnCreate()
    {
        _moving = Find().With<Position, MoveData, MoveDataKeepTime>().Build();
        _flying = Find().With<Position, Rotate, FireFallKeepTimeData>().Build();
        _hopping = Find().With<Position, MoveDataKeepTime, FlyHeightData>().Build();
        _commands = World.GetOrCreate<BattleInfoChangedEndOfFrame>();
    }

    protected override void OnUpdate()
    {
        foreach (var chunk in _moving)
            Move(chunk);
        foreach (var chunk in _flying)
            Fly(chunk);
        foreach (var chunk in _hopping)
            Hop(chunk);
    }

    void Move(in Chunk chunk)
    {
        var places = chunk.Write<Position>();
        var moves = chunk.Read<MoveData>();
        var times = chunk.Write<MoveDataKeepTime>();
        var jumps = chunk.Write<FireFallMoveData>();
        for (var i = 0; i < places.Length; i++)
        {
            var (passed, total) = (times[i].interpolationTime + DeltaTime, times[i].totalTime);
            var place = moves[i].targetPostion;
            if (total <= passed)
                EndMove(chunk.Entities[i], isJump: jumps.Length > 0);
            else
            {
                times[i].interpolationTime = passed;
                place = Vector3.Lerp(moves[i].startPosition, place, passed / total);
                if (jumps.Length > 0)
                    place.Y = HeightOf(ref jumps[i], passed, total);
            }
            places[i] = new Position { position = place, lastPosition = places[i].position, version = (byte)(places[i].version + 1) };
        }
    }

    static float HeightOf(ref FireFallMoveData jump, float passed, float total)
    {
        if (jump.initSpeed < 0)
            jump.initSpeed = total * JumpFall;
        return jump.initSpeed * passed - JumpFall * passed * passed;
    }

    void EndMove(Entity entity, bool isJump)
    {
        _commands.RemoveComponent<MoveData>(entity, false);
        _commands.RemoveComponent<MoveDataKeepTime>(entity, false);
        if (isJump)
            _commands.RemoveComponent<FireFallMoveData>(entity, false);
    }

    /// <summary>Only its height and where it looks: a move of its own takes it forward.</summary>
    void Fly(in Chunk chunk)
    {
        var places = chunk.Write<Position>();
        var turns = chunk.Write<Rotate>();
        var flights = chunk.Write<FireFallKeepTimeData>();
        for (var i = 0; i < places.Length; i++)
        {
            ref var flight = ref flights[i];
            flight.currentTime += DeltaTime;
            if (flight.keepTime <= flight.currentTime)
            {
                flight.currentTime = flight.keepTime;
                _commands.RemoveComponent<FireFallKeepTimeData>(chunk.Entities[i], false);
            }
            var fall = flight.isUseSelfGrivateSpeed ? flight.grivateSpeed : BattleClientData.GRIVITY_A_SPEED;
            if (flight.initSpeed < 0)
                flight.initSpeed = flight.keepTime * -fall / 2;

            ref var place = ref places[i];
            var height = (flight.initSpeed + fall / 2 * flight.currentTime) * flight.currentTime;
            turns[i].rotate = Facing.Along(place.position with { Y = height } - place.lastPosition);
            turns[i].version++;
            place.lastPosition.Y = place.position.Y;
            place.position.Y = height;
            place.version++;
        }
    }

    void Hop(in Chunk chunk)
    {
        var places = chunk.Write<Position>();
        var hops = chunk.Write<FlyHeightData>();
        var times = chunk.Write<MoveDataKeepTime>();
        for (var i = 0; i < places.Length; i++)
        {
            ref var hop = ref hops[i];
            ref var time = ref times[i];
            if (hop.type == Waiting)
                (hop.type, time) = (Rising, new MoveDataKeepTime { totalTime = time.totalTime / 2 });
            time.interpolationTime += DeltaTime;
            if (time.totalTime <= time.interpolationTime)
            {
                time.interpolationTime = time.totalTime;
                if (hop.type == Rising)
                    (hop.type, time.interpolationTime) = (Falling, 0);
                else
                    EndHop(chunk.Entities[i]);
            }
            var share = time.totalTime > 0 ? time.interpolationTime / time.totalTime : 1;
            places[i].position.Y = hop.type == Rising ? hop.height * share : hop.height * (1 - share);
            places[i].version++;
        }
    }

    void EndHop(Entity entity)
    {
        _commands.RemoveComponent<MoveDataKeepTime>(entity, false);
        _commands.RemoveComponent<FlyHeightData>(entity, false);
    }
}
