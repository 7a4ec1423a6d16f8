// Each game draws with several threads already.
[assembly: Xunit.v3.Parallelization(MaxThreads = 3)]
