import { useEffect, useRef } from 'react';
import { useLocation, useNavigate } from 'react-router';

/**
 * One step back in the browser's history. The page changes a moment after the press: a second one before that would go
 * back twice, and out of the page where the person wanted to be.
 */
export function useStepBack(): () => void {
  const navigate = useNavigate();
  const { key } = useLocation();
  const isLeaving = useRef(false);
  useEffect(() => {
    isLeaving.current = false;
  }, [key]);

  return () => {
    if (isLeaving.current) return;
    isLeaving.current = true;
    void navigate(-1);
  };
}
