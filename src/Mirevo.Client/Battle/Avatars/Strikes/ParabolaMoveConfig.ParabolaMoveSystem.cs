/*
 * Moves thrown nodes along curved flights, one step per frame. AddToMove puts a node and its new
 * MoveDataNode at the same index of two lists, and this pairing must survive each change. OnUpdate
 * begins a flight in the first frame it meets it and advances it in later ones, until End marks
 * the node complete and drops both entries. MoveDataNode works out the path from the config and
 * two points.
 */
using System.Runtime.InteropServices;

namespace Mirevo.Client.Battle;

public partial class ParabolaMoveConfig
{
    /// <summary>Flies all thrown things.</summary>
    [RunIn(typeof(SimulationGroup))]
    public sealed class ParabolaMoveSystem : EntitySystem
    {
        readonly List<ParabolaMoveConfig> _moveObjects = [];

        /// <summary>In the same order.</summary>
        readonly List<MoveDataNode> _moveNodes = [];
        int _idCreator;

        /// <summary>Null until the program's systems exist.</summary>
        public static ParabolaMoveSystem? s_instance { get; private set; }

        public void AddToMove(ParabolaMoveConfig node, Vector3 startPosition, Vector3 endPosition)
        {
            node.id = _idCreator;
            // Runs from 0 to int.MaxValue - 1 and then starts at 0 again, so an id can't equal the
            // -1 of a node that has not been thrown.
            _idCreator = (_idCreator + 1) % int.MaxValue;
            _moveObjects.Add(node);
            _moveNodes.Add(new MoveDataNode(node.data, startPosition, endPosition));
        }

        /// <summary>Ends a flight where it is.</summary>
        public void _RemoveToMove(int nodeId)
        {
            if (_moveObjects.FindIndex(node => node.id == nodeId) is >= 0 and var index)
                End(index);
        }

        protected override void OnCreate() => s_instance = this;

        protected override void OnDestroy() => s_instance = null;

        protected override void OnUpdate()
        {
            // Backwards, because End fills the gap with the last entry, which this loop has
            // already handled.
            for (var i = _moveObjects.Count - 1; i >= 0; i--)
            {
                var thrown = _moveObjects[i];
                // A destroyed node is ended before its Node is touched. The span gives a reference
                // into the list; the indexer would give a copy of the struct, and the elapsed time
                // would be lost.
                if (thrown.IsDestroyed || Fly(thrown.Node, ref CollectionsMarshal.AsSpan(_moveNodes)[i]))
                    End(i);
            }
        }

        /// <returns>It has arrived.</returns>
        bool Fly(Node node, ref MoveDataNode flight)
        {
            if (!flight.IsFlying)
            {
                flight.Begin(Rand.Shared);
                node.Position = flight.PlaceNow;
                node.SetActive(true); // only now, or its trail begins somewhere else
                return false;
            }
            var isOver = flight.Advance(DeltaTime);
            var place = flight.PlaceNow;
            // Needs the old position, so it comes before the move.
            node.Rotation = Facing.Along(place - node.Position);
            node.Position = place;
            return isOver;
        }

        void End(int index)
        {
            _moveObjects[index].SetComplete();
            (_moveObjects[index], _moveNodes[index]) = (_moveObjects[^1], _moveNodes[^1]);
            _moveObjects.RemoveAt(_moveObjects.Count - 1);
            _moveNodes.RemoveAt(_moveNodes.Count - 1);
        }
    }

    /// <summary>One flight. The way aside is a throw that comes back to the line just when the end is reached.</summary>
    public struct MoveDataNode(ParabolaMoveConfigData config, Vector3 startPosition, Vector3 endPosition)
    {
        Vector3 _forward, _aside;
        float _speedAside, _pullBack, _time, _totalTime;

        public bool IsFlying { get; private set; }

        /// <summary>
        /// With a speed aside of 4 and 2 seconds in all, the pull is -4: after 1 second the thing
        /// is 4 - 2 = 2 aside, after 2 seconds 8 - 8 = 0.
        /// </summary>
        public readonly Vector3 PlaceNow => _time >= _totalTime ? endPosition
            : startPosition + _forward * (config.flySpeed * _time + config.flyASpeed * _time * _time / 2)
            + _aside * (_speedAside * _time + _pullBack * _time * _time / 2);

        public void Begin(Rand chance)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(chance.Range(config.minRotate, config.maxRotate)));
            var way = endPosition - startPosition;
            _totalTime = config.TimeFor(way.Length());
            _speedAside = chance.Range(config.minInitSpeed, config.maxInitSpeed);
            IsFlying = true;
            // Without distance there is no direction to normalize, and without time nothing to
            // divide by. PlaceNow then gives the end at once.
            if (_totalTime <= 0)
                return;
            _forward = Vector3.Normalize(way);
            _aside = Vector3.Transform(new Vector3(cos, sin, 0), Node.Looking(way, Vector3.UnitY));
            _pullBack = -2 * _speedAside / _totalTime;
        }

        /// <returns>It has arrived.</returns>
        public bool Advance(float elapsed) => (_time += elapsed) >= _totalTime;
    }
}
