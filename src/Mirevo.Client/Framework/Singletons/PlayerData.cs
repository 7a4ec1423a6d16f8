using System.Reflection;

namespace Mirevo.Client.Framework;

/// <summary>Brings each login and logout to every manager that is an <see cref="IPlayerData"/>.</summary>
public static class PlayerData
{
    const BindingFlags Statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.FlattenHierarchy;

    static readonly Func<IPlayerData>[] _managers = [.. typeof(PlayerData).Assembly.GetTypes()
        .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(IPlayerData)))
        .OrderBy(type => type.GetCustomAttribute<OrderAttribute>()?.Value ?? 0).ThenBy(type => type.Name, StringComparer.Ordinal)
        .Select(InstanceOf)];

    public static void Login(CSRspLogin reply) => Tell(manager => manager.Login(reply));

    public static void Logout() => Tell(manager => manager.Logout());

    /// <summary>A manager that fails must not keep the others from forgetting the player.</summary>
    static void Tell(Action<IPlayerData> news)
    {
        foreach (var instance in _managers)
        {
            var manager = instance();
            try
            {
                news(manager);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"{manager.GetType().Name}, {news.Method.Name}");
            }
        }
    }

    /// <summary>Both kinds of singletons have the same two members.</summary>
    static Func<IPlayerData> InstanceOf(Type type)
    {
        var create = type.GetMethod("CreateInstance", Statics, [])!;
        var instance = type.GetProperty("Instance", Statics)!;
        return () =>
        {
            create.Invoke(null, null);
            return (IPlayerData)instance.GetValue(null)!;
        };
    }
}
