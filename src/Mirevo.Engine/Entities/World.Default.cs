namespace Mirevo.Engine;

public sealed partial class World
{
    /// <summary>
    /// Makes the default world with one system of every class in the program that is not marked to be made by hand,
    /// and gives it its turns in the frame.
    /// </summary>
    public static World Start(string name) => Start(name, SystemTypes());

    internal static World Start(string name, IEnumerable<Type> systemTypes)
    {
        if (Default is not null)
            throw new InvalidOperationException($"The default world '{Default.Name}' runs already.");
        var world = Default = new World(name);
        foreach (var type in systemTypes)
        {
            try { world.Place(world.GetOrCreate(type)); }
            catch (Exception exception) { Log.Exception(exception, $"{type.Name}, creation"); }
        }
        world.Sort();
        Frame.On(FrameStep.Simulation, RunInitialisation);
        Frame.On(FrameStep.Simulation, RunSimulation);
        Frame.On(FrameStep.Presentation, RunPresentation);
        Frame.On(FrameStep.Cleaning, Rental.EndFrame);
        return world;
    }

    public static void RunInitialisation() => Default?.Initialisation.Update();

    public static void RunSimulation() => Default?.Simulation.Update();

    public static void RunPresentation() => Default?.Presentation.Update();

    static void Stop()
    {
        Default = null;
        Frame.Off(FrameStep.Simulation, RunInitialisation);
        Frame.Off(FrameStep.Simulation, RunSimulation);
        Frame.Off(FrameStep.Presentation, RunPresentation);
        Frame.Off(FrameStep.Cleaning, Rental.EndFrame);
        Rental.ReportPersistent();
    }

    static IEnumerable<Type> SystemTypes()
    {
        var engine = typeof(World).Assembly.GetName().Name;
        var assemblies = AppDomain.CurrentDomain.GetAssemblies().Where(assembly =>
            assembly == typeof(World).Assembly || assembly.GetReferencedAssemblies().Any(name => name.Name == engine));
        return TypeSearch.Derived(typeof(EntitySystem), [.. assemblies])
            .Where(type => !type.IsAbstract && !type.ContainsGenericParameters
                && !type.IsDefined(typeof(NoAutoCreateAttribute), inherit: true));
    }
}
