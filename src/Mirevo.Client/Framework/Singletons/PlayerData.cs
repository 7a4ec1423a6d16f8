using System.Reflection;

namespace Mirevo.Client.Framework;

/// <summary>Brings each login and logout to every manager that is an <see cref="IPlayerData"/>.</summary>
public static class PlayerData
{
    static readonly Manager[] _all = [.. TypeSearch.Derived(typeof(IPlayerData), ClientCode.Floors)
        .Where(type => !type.IsAbstract)
        .OrderBy(type => type.Name, StringComparer.Ordinal).Select(type => new Manager(type))];

    static readonly Manager[] _byLogin = [.. _all.OrderBy(manager => manager.LoginOrder)];
    static readonly Manager[] _byLogout = [.. _all.OrderBy(manager => manager.LogoutOrder)];

    /// <summary>Managers listen to the links, so they must exist before these connect.</summary>
    public static void CreateManagers()
    {
        foreach (var manager in _byLogin)
            manager.Create();
    }

    /// <summary>For managers with a negative order, while the player's own data is still that of the last login.</summary>
    public static void BeginLogin(CSRspLogin reply)
    {
        CreateManagers();
        TellLogin(reply, static order => order < 0);
    }

    public static void Login(CSRspLogin reply) => TellLogin(reply, static order => order == 0);

    /// <summary>For managers with a positive order, which need the others' data.</summary>
    public static void EndLogin(CSRspLogin reply) => TellLogin(reply, static order => order > 0);

    /// <summary>For managers with a negative order, which need the player's id or the windows. Followed by <see cref="Logout"/>.</summary>
    public static void BeginLogout()
    {
        foreach (var manager in _byLogout)
            if (manager.LogoutOrder < 0)
                manager.Tell(data => data.Logout());
    }

    public static void Logout()
    {
        foreach (var manager in _byLogout)
            if (manager.LogoutOrder >= 0)
                manager.Tell(data => data.Logout());
    }

    static void TellLogin(CSRspLogin reply, Predicate<int> isTheirTurn)
    {
        foreach (var manager in _byLogin)
            if (isTheirTurn(manager.LoginOrder))
                manager.Tell(data => data.Login(reply));
    }

    /// <summary>Both kinds of singletons have the same static members.</summary>
    sealed class Manager
    {
        const BindingFlags Statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.FlattenHierarchy;

        readonly Type _type;
        readonly MethodInfo _create;
        readonly Func<bool> _exists;
        readonly Func<object> _instance;

        public Manager(Type type)
        {
            _type = type;
            _create = type.GetMethod("CreateInstance", Statics, [])!;
            _exists = type.GetProperty("HasInstance", Statics)!.GetMethod!.CreateDelegate<Func<bool>>();
            _instance = type.GetProperty("Instance", Statics)!.GetMethod!.CreateDelegate<Func<object>>();
            var members = type.GetInterfaceMap(typeof(IPlayerData));
            LoginOrder = OrderOf(nameof(IPlayerData.Login));
            LogoutOrder = OrderOf(nameof(IPlayerData.Logout));

            int OrderOf(string name) => members.TargetMethods[Array.FindIndex(members.InterfaceMethods, method => method.Name == name)]
                .GetCustomAttribute<OrderAttribute>()?.Value ?? 0;
        }

        public int LoginOrder { get; }

        public int LogoutOrder { get; }

        public void Create() => _create.Invoke(null, null);

        /// <summary>A manager that fails must not keep the others from learning the news.</summary>
        public void Tell(Action<IPlayerData> news)
        {
            if (!_exists())
                return;
            try
            {
                news((IPlayerData)_instance());
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"{_type.Name} at login or logout");
            }
        }
    }
}
