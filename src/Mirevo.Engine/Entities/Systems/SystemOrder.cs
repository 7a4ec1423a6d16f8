using System.Reflection;

namespace Mirevo.Engine;

/// <summary>
/// Sorts the members of a group: whoever has to wait for nobody, groups before systems, then by class name. So the order
/// is the same in every run, whatever order the classes were found in.
/// </summary>
static class SystemOrder
{
    public static void Sort(List<EntitySystem> members)
    {
        var waiting = members.OrderBy(member => member is not EntitySystemGroup)
            .ThenBy(member => member.GetType().FullName, StringComparer.Ordinal).ToList();
        var earlier = waiting.ToDictionary(member => member, _ => new HashSet<EntitySystem>());
        foreach (var member in waiting)
        {
            foreach (var marker in member.GetType().GetCustomAttributes<RunAfterAttribute>(inherit: true))
                if (Named(marker.System) is { } other)
                    earlier[member].Add(other);
            foreach (var marker in member.GetType().GetCustomAttributes<RunBeforeAttribute>(inherit: true))
                if (Named(marker.System) is { } other)
                    earlier[other].Add(member);
        }

        members.Clear();
        while (waiting.Count > 0)
        {
            var next = waiting.FindIndex(member => earlier[member].IsSubsetOf(members));
            if (next < 0)
            {
                var names = string.Join(", ", waiting.Select(member => member.GetType().Name));
                Log.Error($"These systems wait for each other and run in the order of their names: {names}. "
                    + "Take one of their RunAfter or RunBefore markers away.");
                members.AddRange(waiting);
                return;
            }
            members.Add(waiting[next]);
            waiting.RemoveAt(next);
        }

        EntitySystem? Named(Type type) => waiting.Find(member => member.GetType() == type);
    }
}
