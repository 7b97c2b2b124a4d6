using Tolvan.Bench;

return FrameBench.Run();
