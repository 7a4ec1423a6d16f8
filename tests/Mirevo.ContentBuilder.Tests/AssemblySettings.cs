// The engine has one store of letters and one list of open bundles for the whole program.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]
